/**
 * Requests and other work belong to the user who is signed in when they begin. When that user signs out, they end, so
 * that nothing of them reaches whoever signs in next.
 */
import { getState, watchedState } from "@/store/liveStore";
import { getUserIdOfToken } from "./userToken";

/** Thrown into work that still runs for a user who has signed out. Nobody is told of it, and it is not logged. */
export class UserLeft extends Error {
  readonly msg = "USER_LEFT";
  readonly wendleExpected = true;
}

export const getUserToken = () => getState().persistedAcrossUpdates.userToken;

/** The server renews tokens, so two different ones can belong to the same user. */
const areOfOneUser = (token: string | null, other: string | null) => {
  if (token === other) return true;
  const userId = getUserIdOfToken(token);
  return userId !== null && userId === getUserIdOfToken(other);
};

/** Returns a function that tells whether the user who is signed in now has signed out since. */
export const rememberUser = () => {
  const userToken = getUserToken();
  const { signOutCount } = getState().login;
  return () => getState().login.signOutCount !== signOutCount || !areOfOneUser(userToken, getUserToken());
};

/**
 * Calls `tell` as soon as the user who is signed in now begins to sign out. Returns a function that stops watching.
 */
export const whenUserLeaves = (tell: () => void): (() => void) => {
  const hasUserLeft = rememberUser();
  const look = () => {
    if (getState().login.isClientLoggingOut || hasUserLeft()) tell();
  };
  look();
  return watchedState.subscribe(look);
};
