import { editStored, storedAtom } from "@/atoms/persistedStore";

/** How often somebody on this phone has pressed a room's invite button; after a few times it needs no hint. */
export const inviteButtonPressedTimesAtom = storedAtom("inviteButtonPressedTimes", 0);

export const countInvitePress = () => editStored(inviteButtonPressedTimesAtom, (times) => times + 1);
