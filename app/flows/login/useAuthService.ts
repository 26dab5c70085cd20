/*
 * Lets a component read the shared authentication machine and send it events.
 */
import { useAtom } from "jotai";
import { authServiceMachineAtom } from "./auth/authService";

export const useAuthService = () => {
  const [machine, send] = useAtom(authServiceMachineAtom);
  return { machine, send };
};
