import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";
import type { UserJourney, UserJourneyStep } from "@/requests/userJourney";

/** How the user came to the room; whoever shows the room logs it and sets it back to null. */
export const userJourneyBeforeRoomAtom = atom<UserJourney | null>(null);

/** The last step is the app's own. */
export const saveUserJourney = (userJourney: UserJourney, action: UserJourneyStep["action"]) =>
  store.set(userJourneyBeforeRoomAtom, [...userJourney, { view: null, action }]);
