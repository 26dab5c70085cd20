import { useTypedSelector } from "@/store/useTypedSelector";

/** Also while the screen leaves, when nobody is signed in any more. */
export const useIsLoggingOut = () =>
  useTypedSelector(
    ({ appUser, login }) => appUser.id === null || login.isClientLoggingOut || login.isServerLoggingOut,
  );
