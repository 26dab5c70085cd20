import { useEffect, useRef } from "react";
import type { TextInput } from "react-native";
import { PlioText } from "@/components/PlioText";
import { CoreButtonHelper } from "@/componentsCore/buttons/CoreButtonHelper";
import { CoreInput } from "@/componentsCore/inputs/CoreInput";
import { useInputFocusOnTransitionEnd } from "@/componentsCore/inputs/useInputFocusOnTransitionEnd";
import { msg, skipTr, staticTr, t } from "@/translation/tr";
import { FormScreen } from "../FormScreen";
import { CODE_LENGTH } from "./useSendCompleteCode";

type EnterCodeProps = {
  code: string;
  setCode: (text: string) => void;
  enteredEmail: string;
  showLoading: boolean;
  showInputError: boolean;
  onHelpOpened: () => void;
};

export const EnterCodeComponent = ({
  code,
  setCode,
  enteredEmail,
  showLoading,
  showInputError,
  onHelpOpened,
}: EnterCodeProps) => {
  const field = useRef<TextInput>(null);
  useInputFocusOnTransitionEnd(field);
  const isToCorrect = showInputError && !showLoading;
  useEffect(() => {
    if (isToCorrect) field.current?.focus();
  }, [isToCorrect]);

  const text = (
    <>
      {staticTr(t("Enter the code we sent to"))}
      {" \n"}
      <PlioText type="bodyBold" color="white">
        {skipTr(enteredEmail)}
      </PlioText>
      {staticTr(t(". Remember to check your spam folder 👀"))}
    </>
  );

  return (
    <FormScreen showLoading={showLoading} heading={staticTr(t("What's the code?"))} text={text}>
      <CoreInput
        ref={field}
        textAlign="center"
        placeholder={msg("Enter code")}
        keyboardType="number-pad"
        maxLength={CODE_LENGTH}
        selectTextOnFocus
        value={code}
        onChangeText={setCode}
        error={showInputError ? staticTr(t("Please enter a valid code")) : undefined}
      />
      <CoreButtonHelper variant="default" label={staticTr(t("Trouble logging in?"))} onPress={onHelpOpened} />
    </FormScreen>
  );
};
