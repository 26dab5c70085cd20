import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { isSignedInAtom, sendOnSignedIn, sendOnSignedOut } from "@/flows/login/signedInAtoms";
import { useTypedSelector } from "@/store/useTypedSelector";

/** Tells the sign-in machine when the store has signed the user in or out without it. */
export const useAuthStateSync = () => {
  const isSignedIn = useAtomValue(isSignedInAtom);
  const loginStatus = useTypedSelector(({ appUser }) => appUser.loginStatus);

  useEffect(() => {
    const isLoggedIn = loginStatus === "LOGGED_IN";
    if (isSignedIn && !isLoggedIn && loginStatus !== "INACTIVE_DEVICE") sendOnSignedOut();
    if (!isSignedIn && isLoggedIn) sendOnSignedIn();
  }, [isSignedIn, loginStatus]);
};
