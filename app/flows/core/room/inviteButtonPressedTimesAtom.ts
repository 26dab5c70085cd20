import { editStored, storedAtom } from "@/atoms/persistedStore";

/** How often a room's invite button was pressed on this phone. After a few times, it needs no more hint. */
export const inviteButtonPressedTimesAtom = storedAtom("inviteButtonPressedTimes", 0);

export const countInvitePress = () => editStored(inviteButtonPressedTimesAtom, (times) => times + 1);
