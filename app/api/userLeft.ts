/**
 * What was asked for one user ends with them. No answer, no refusal and no half-done work of theirs reaches whoever
 * signs in next.
 */
import { getState, watchedState } from "@/store/liveStore";

/** How everything ends that a user was still waiting for. It needs no word, and no place in the logs. */
export class UserLeft extends Error {
  readonly msg = "USER_LEFT";
  readonly wendleExpected = true;
}

export const getUserToken = () => getState().persistedAcrossUpdates.userToken;

/** What it gives back tells, whenever it is asked, whether somebody else is signed in since, or nobody. */
export const rememberUser = () => {
  const userToken = getUserToken();
  return () => getUserToken() !== userToken;
};

/** Tells once somebody else than now is signed in, or nobody. Who is being signed out has left already. */
export const whenUserLeaves = (tell: () => void): (() => void) => {
  const hasUserLeft = rememberUser();
  const look = () => {
    if (getState().login.isClientLoggingOut || hasUserLeft()) tell();
  };
  look();
  return watchedState.subscribe(look);
};
