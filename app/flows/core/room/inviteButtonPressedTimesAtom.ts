import { store } from "@/atoms/atomStore";
import { storedAtom, whenRead } from "@/atoms/persistedStore";

/** How often somebody on this phone has pressed a room's invite button; after a few times it needs no hint. */
export const inviteButtonPressedTimesAtom = storedAtom("inviteButtonPressedTimes", 0);

export const countInvitePress = async () => {
  const pressedTimes = await whenRead(inviteButtonPressedTimesAtom);
  await store.set(inviteButtonPressedTimesAtom, pressedTimes + 1);
};
