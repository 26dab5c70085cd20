import type { Duck } from "@/ducks/duck";
import { forgetInviteScreen } from "./forgetInviteScreen";

export const roomDucks: Duck[] = [forgetInviteScreen];
