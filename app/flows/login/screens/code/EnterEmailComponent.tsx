import { useRef, useState } from "react";
import type { TextInput } from "react-native";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { CoreInput } from "@/componentsCore/inputs/CoreInput";
import { useInputFocusOnTransitionEnd } from "@/componentsCore/inputs/useInputFocusOnTransitionEnd";
import { msg, staticTr, t } from "@/translation/tr";
import { FormScreen } from "../FormScreen";

type EnterEmailProps = {
  showLoading: boolean;
  enteredEmail: string;
  onEnteredEmail: (email: string) => void;
  /** What is wrong with the address. */
  error?: string;
  /** False until a refused address is changed. */
  emailUsable: boolean;
  onResetEmail: () => void;
};

export const EnterEmailComponent = ({
  showLoading,
  enteredEmail,
  onEnteredEmail,
  error,
  emailUsable,
  onResetEmail,
}: EnterEmailProps) => {
  const [email, setEmail] = useState(enteredEmail);
  const field = useRef<TextInput>(null);
  useInputFocusOnTransitionEnd(field);

  const change = (text: string) => {
    setEmail(text);
    if (!emailUsable && text.trim() !== enteredEmail) onResetEmail();
  };

  const submit = () => onEnteredEmail(email.trim());

  return (
    <FormScreen
      showLoading={showLoading}
      heading={staticTr(t("Please enter your email to continue"))}
      text={staticTr(t("We'll send you a passcode"))}
    >
      <CoreInput
        ref={field}
        textAlign="center"
        placeholder={msg("Enter your email")}
        autoCorrect={false}
        autoComplete="email"
        inputMode="email"
        value={email}
        onChangeText={change}
        onSubmitEditing={emailUsable ? submit : undefined}
        error={error}
      />
      <CoreButtonPrimary
        variant="cta"
        label={staticTr(t("Get Code"))}
        disabled={!emailUsable}
        onPress={submit}
      />
    </FormScreen>
  );
};
