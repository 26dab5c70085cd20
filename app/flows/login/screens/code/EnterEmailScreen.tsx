import { staticTr, t } from "@/translation/tr";
import { loginFlow } from "../../loginFlow/loginFlow";
import { useLoginFlow } from "../../useLoginFlow";
import { EnterEmailComponent } from "./EnterEmailComponent";

export const EnterEmailScreen = () => {
  const { machine, verificationWithCodeLoading } = useLoginFlow();
  const { enteredEmail, invalidEmail } = machine.context;
  return (
    <EnterEmailComponent
      enteredEmail={enteredEmail}
      error={invalidEmail ? staticTr(t("Please enter a valid email")) : undefined}
      emailUsable={!invalidEmail}
      showLoading={verificationWithCodeLoading}
      onEnteredEmail={loginFlow.sendOnEnteredEmail}
      onResetEmail={loginFlow.sendOnResetEmail}
    />
  );
};
