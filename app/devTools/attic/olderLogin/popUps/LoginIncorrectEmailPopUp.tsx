/*
 * Fills the shared card with the e-mail address from the login state, so the user can spot a
 * typing mistake.
 */
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { IncorrectAccountCard } from "./IncorrectAccountCard";

export const LoginIncorrectEmailPopUp = () => {
  const email = useTypedSelector(({ login }) => login.email);
  return (
    <IncorrectAccountCard
      question={staticTr(t("Is {email} your correct email? Please check and try again.", { email }))}
      changeLabel={staticTr(t("Change email"))}
    />
  );
};
