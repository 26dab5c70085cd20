import type { Duck } from "@/store/duck";
import { createRoomAndInvite } from "./createRoomAndInvite";
import { forgetInviteScreen } from "./forgetInviteScreen";

export const roomDucks: Duck[] = [createRoomAndInvite, forgetInviteScreen];
