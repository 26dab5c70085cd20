import { atom } from "jotai/vanilla";

/** Opens the invite screen once the next room has started: it was started to play with friends. */
export const openInviteScreenAtRoomStartAtom = atom(false);
