import { staticTr, t } from "@/translation/tr";
import { linkEmailFlow, useLinkEmailFlow } from "../../linkEmail/linkEmailFlow";
import { EnterEmailComponent } from "./EnterEmailComponent";

/** Lets a guest add an e-mail address to their account. */
export const LinkEmailScreen = () => {
  const { machine, verificationWithCodeLoading } = useLinkEmailFlow();
  const { enteredEmail, invalidEmail, linkRefusal } = machine.context;
  const isTaken =
    linkRefusal === "LINKING_EMAIL_EMAIL_ALREADY_LINKED" ||
    linkRefusal === "LINKING_EMAIL_EMAIL_ALREADY_USED";

  const getError = () => {
    if (isTaken) return staticTr(t("Enter a different email"));
    return invalidEmail ? staticTr(t("Please enter a valid email")) : undefined;
  };

  return (
    <EnterEmailComponent
      enteredEmail={enteredEmail}
      error={getError()}
      emailUsable={!isTaken && !invalidEmail}
      showLoading={verificationWithCodeLoading}
      onEnteredEmail={linkEmailFlow.sendOnEnteredEmail}
      onResetEmail={linkEmailFlow.sendOnResetEmail}
    />
  );
};
