import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";
import type { UserJourney, UserJourneyStep } from "@/requests/userJourney";

/** The steps that led the user to the room. The room's screen logs them and sets the atom back to null. */
export const userJourneyBeforeRoomAtom = atom<UserJourney | null>(null);

/** Adds the request for the room as the last step. */
export const saveUserJourney = (userJourney: UserJourney, action: UserJourneyStep["action"]) =>
  store.set(userJourneyBeforeRoomAtom, [...userJourney, { view: null, action }]);
