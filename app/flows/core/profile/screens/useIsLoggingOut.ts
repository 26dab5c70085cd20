import { useTypedSelector } from "@/store/useTypedSelector";

/** Stays true while the screen closes, when the user is already signed out. */
export const useIsLoggingOut = () =>
  useTypedSelector(
    ({ appUser, login }) => appUser.id === null || login.isClientLoggingOut || login.isServerLoggingOut,
  );
