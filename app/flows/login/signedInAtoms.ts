/** Whether somebody is signed in. Until the sign-in machines are there, the router alone moves it. */
import { atom } from "jotai/vanilla";
import { store } from "@/store/atomStore";

export const isSignedInAtom = atom(false);
export const shouldRenderCoreIfSignedInAtom = atom(true);

/** Empty when the account has no e-mail address. */
export const authorizedUserEmailAtom = atom("");
export const showNewLoginSuccessAtom = atom(false);

export const sendOnSignedIn = () => store.set(isSignedInAtom, true);
export const sendOnSignedOut = () => store.set(isSignedInAtom, false);
