import { useEffect, useState } from "react";
import { loginFlow } from "../../loginFlow/loginFlow";
import { useLoginFlow } from "../../useLoginFlow";
import { EnterCodeComponent } from "./EnterCodeComponent";
import { CODE_LENGTH, useSendCompleteCode } from "./useSendCompleteCode";

export const EnterCodeScreen = () => {
  const { loginLoading, machine, verificationWithCodeLoading } = useLoginFlow();
  const { enteredCode, enteredEmail, nextCodeAvailableAtTimestamp, submitCodeError } = machine.context;
  const [code, setCode] = useState("");
  const isRefused = submitCodeError !== "";

  // The first change removes the error of the refused code. This must happen before the next code is sent below.
  useEffect(() => {
    if (enteredCode.length === CODE_LENGTH && enteredCode !== code) loginFlow.sendOnResetCode();
  }, [code, enteredCode]);
  useSendCompleteCode({
    code,
    setCode,
    isRefused,
    nextCodeAvailableAtTimestamp,
    send: loginFlow.sendOnCodeEntered,
  });

  return (
    <EnterCodeComponent
      code={code}
      setCode={setCode}
      enteredEmail={enteredEmail}
      showLoading={verificationWithCodeLoading || loginLoading}
      showInputError={isRefused}
      onHelpOpened={loginFlow.sendOnHelpOpened}
    />
  );
};
