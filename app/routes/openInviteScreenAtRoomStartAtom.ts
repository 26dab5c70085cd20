import { atom } from "jotai/vanilla";

/** True if the next room was started to play with friends: the invite screen then opens with it. */
export const openInviteScreenAtRoomStartAtom = atom(false);
