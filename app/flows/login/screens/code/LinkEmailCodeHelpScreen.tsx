import { linkEmailFlow, useLinkEmailFlow } from "../../linkEmail/linkEmailFlow";
import { EnterCodeHelpComponent } from "./EnterCodeHelpComponent";

export const LinkEmailCodeHelpScreen = () => {
  const { enteredEmail, nextCodeAvailableAtTimestamp } = useLinkEmailFlow().machine.context;
  return (
    <EnterCodeHelpComponent
      enteredEmail={enteredEmail}
      nextCodeAvailableAtTimestamp={nextCodeAvailableAtTimestamp}
      onSetCodeNextAvailableAt={linkEmailFlow.sendOnSetCodeNextAvailableAt}
      onCodeRequested={linkEmailFlow.sendOnCodeRequested}
      onStartChangeEmail={linkEmailFlow.sendOnStartChangeEmail}
    />
  );
};
