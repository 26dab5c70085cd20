import { staticTr, t } from "@/translation/tr";
import { sendOnEnteredEmail, sendOnResetEmail, useLinkEmailFlow } from "../../linkEmail/linkEmailFlow";
import { EnterEmailComponent } from "./EnterEmailComponent";

const takenCodes = ["[LINKING_EMAIL_EMAIL_ALREADY_LINKED]", "[LINKING_EMAIL_EMAIL_ALREADY_USED]"];

/** Saves a guest's account with an address. */
export const LinkEmailScreen = () => {
  const { machine, verificationWithCodeLoading } = useLinkEmailFlow();
  const { enteredEmail, invalidEmail, requestLinkEmailCodeError } = machine.context;
  const isTaken = takenCodes.some((code) => requestLinkEmailCodeError.includes(code));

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
      onEnteredEmail={sendOnEnteredEmail}
      onResetEmail={sendOnResetEmail}
    />
  );
};
