import type { ActorRefFrom } from "xstate";
import type { verificationWithCodeMachine } from "./verificationWithCodeMachine";

type Children = { verificationWithCode?: ActorRefFrom<typeof verificationWithCodeMachine> };

/** Whether `verificationWithCodeMachine`, if it is running, is busy or has failed. */
export const readCodeTags = ({ verificationWithCode }: Children) => {
  const code = verificationWithCode?.getSnapshot();
  return {
    verificationWithCodeLoading: code?.hasTag("loading") ?? false,
    verificationWithCodeFailed: code?.hasTag("failed") ?? false,
  };
};
