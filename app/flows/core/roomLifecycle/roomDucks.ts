import type { Duck } from "@/ducks/duck";
import { createRoomAndInvite } from "./createRoomAndInvite";
import { forgetInviteScreen } from "./forgetInviteScreen";

export const roomDucks: Duck[] = [createRoomAndInvite, forgetInviteScreen];
