import { useTypedSelector } from "@/store/useTypedSelector";

export const useIsLoggingOut = () =>
  useTypedSelector(({ login }) => login.isClientLoggingOut || login.isServerLoggingOut);
