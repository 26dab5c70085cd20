import { loginFlow } from "../../loginFlow/loginFlow";
import { useLoginFlow } from "../../useLoginFlow";
import { EnterCodeHelpComponent } from "./EnterCodeHelpComponent";

export const EnterCodeHelpScreen = () => {
  const { enteredEmail, nextCodeAvailableAtTimestamp } = useLoginFlow().machine.context;
  return (
    <EnterCodeHelpComponent
      enteredEmail={enteredEmail}
      nextCodeAvailableAtTimestamp={nextCodeAvailableAtTimestamp}
      onSetCodeNextAvailableAt={loginFlow.sendOnSetCodeNextAvailableAt}
      onCodeRequested={loginFlow.sendOnCodeRequested}
      onStartChangeEmail={loginFlow.sendOnStartChangeEmail}
    />
  );
};
