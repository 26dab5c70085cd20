/**
 * What was asked for one user ends with them. No answer, no refusal and no half-done work of theirs reaches whoever
 * signs in next.
 */
import { getState, watchedState } from "@/store/liveStore";
import { getUserIdOfToken } from "./userToken";

/** How everything ends that a user was still waiting for. It needs no word, and no place in the logs. */
export class UserLeft extends Error {
  readonly msg = "USER_LEFT";
  readonly wendleExpected = true;
}

export const getUserToken = () => getState().persistedAcrossUpdates.userToken;

/** The server renews tokens. */
const areOfOneUser = (token: string | null, other: string | null) => {
  if (token === other) return true;
  const userId = getUserIdOfToken(token);
  return userId !== null && userId === getUserIdOfToken(other);
};

/** What it gives back tells, whenever it is asked, whether the user has signed out since, or somebody else is signed in. */
export const rememberUser = () => {
  const userToken = getUserToken();
  const { signOutCount } = getState().login;
  return () => getState().login.signOutCount !== signOutCount || !areOfOneUser(userToken, getUserToken());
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
