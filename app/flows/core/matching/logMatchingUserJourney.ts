import { atom } from "jotai/vanilla";
import { store } from "@/atoms/atomStore";
import { dynamicFlagsAtom } from "@/config/flags/dynamicFlags";
import { logAnything } from "@/logging/logAnything";
import type { UserJourney } from "@/requests/userJourney";
import { roomInfoAtom } from "@/roomEngine/readModel/room";

/** The steps that led the user to the current search. */
export const userJourneyBeforeMatchingAtom = atom<UserJourney | null>(null);

type Outcome = { success: true } | { failedBecause: string };

const LOGGED_STEPS = 10;

/** Logs how a search for a teammate has ended, only once for each search. */
export const logMatchingUserJourney = (
  outcome: Outcome,
  journey = store.get(userJourneyBeforeMatchingAtom),
) => {
  if (!journey || !store.get(dynamicFlagsAtom).gemsForMatching) return;
  store.set(userJourneyBeforeMatchingAtom, null);
  const action =
    "success" in outcome
      ? { type: "matchingSuccessful" }
      : { type: "matchingFailed", reason: outcome.failedBecause };
  const completed = [...journey, { view: null, action }];
  logAnything("INFO", {
    action: "MATCHING_JOURNEY",
    msg: "MATCHING_JOURNEY_ENDED",
    info: {
      roomId: store.get(roomInfoAtom).roomId,
      userJourney: completed.slice(-LOGGED_STEPS),
      userJourneyFullLength: completed.length,
    },
  });
};
