import { useAtomValue } from "jotai";
import { useState } from "react";
import { linkEmailFlow, useLinkEmailFlow } from "../../linkEmail/linkEmailFlow";
import { authorizedUserEmailAtom } from "../../signedInAtoms";
import { EnterCodeComponent } from "./EnterCodeComponent";
import { CODE_LENGTH, useSendCompleteCode } from "./useSendCompleteCode";

export const LinkEmailCodeScreen = () => {
  const { machine, verificationWithCodeFailed, verificationWithCodeLoading } = useLinkEmailFlow();
  const { enteredCode, enteredEmail, nextCodeAvailableAtTimestamp } = machine.context;
  // If true, the screen is already closing.
  const isLinked = useAtomValue(authorizedUserEmailAtom) !== "";
  const [code, setCode] = useState("");
  const isRefused = verificationWithCodeFailed && code.length === CODE_LENGTH && code === enteredCode;
  useSendCompleteCode({
    code,
    setCode,
    isRefused,
    nextCodeAvailableAtTimestamp,
    send: linkEmailFlow.sendOnCodeEntered,
  });

  return (
    <EnterCodeComponent
      code={code}
      setCode={setCode}
      enteredEmail={enteredEmail}
      showLoading={verificationWithCodeLoading || isLinked}
      showInputError={isRefused}
      onHelpOpened={linkEmailFlow.sendOnHelpOpened}
    />
  );
};
