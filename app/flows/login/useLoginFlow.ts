import { useAtom, useAtomValue } from "jotai";
import { authServiceMachineAtom } from "./auth/authService";
import { useLocalUserService } from "./localUsers/localUserService";
import { loginFlowMachineAtom } from "./loginFlow/loginFlow";
import { readCodeTags } from "./verification/readCodeTags";

/** Everything that the screens of the sign-in show. */
export const useLoginFlow = () => {
  const [machine, send] = useAtom(loginFlowMachineAtom);
  const auth = useAtomValue(authServiceMachineAtom);
  const { canAddUsers, machine: accounts } = useLocalUserService();
  return {
    canAddUsers,
    localUsers: accounts.context.localUsers,
    /** Also during the onboarding, whose steps slide in and out above the screen that led there. */
    loginLoading: machine.hasTag("loading") || machine.matches("ONBOARDING"),
    ...readCodeTags(machine.children),
    /** A sign-in can begin afresh. */
    isReady: auth.matches("READY"),
    machine,
    send,
  };
};
