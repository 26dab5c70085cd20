import { useAtom, useAtomValue } from "jotai";
import { authServiceMachineAtom } from "./auth/authService";
import { useLocalUserService } from "./localUsers/localUserService";
import { loginFlowMachineAtom } from "./loginFlow/loginFlow";
import { readCodeTags } from "./verification/readCodeTags";

export const useLoginFlow = () => {
  const [machine, send] = useAtom(loginFlowMachineAtom);
  const auth = useAtomValue(authServiceMachineAtom);
  const { canAddUsers, machine: accounts } = useLocalUserService();
  return {
    canAddUsers,
    localUsers: accounts.context.localUsers,
    /** Also true during the onboarding, whose steps are drawn above the last screen of the sign-in. */
    loginLoading: machine.hasTag("loading") || machine.matches("ONBOARDING"),
    ...readCodeTags(machine.children),
    /** Whether a new sign-in can start. */
    isReady: auth.matches("READY"),
    machine,
    send,
  };
};
