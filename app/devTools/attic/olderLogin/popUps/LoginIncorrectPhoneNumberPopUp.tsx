/*
 * Fills the shared card with the number from the login state, joining extension and number behind
 * a plus sign: "49" and "555" are shown as +49555.
 */
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { IncorrectAccountCard } from "./IncorrectAccountCard";

export const LoginIncorrectPhoneNumberPopUp = () => {
  const extension = useTypedSelector(({ login }) => login.extension);
  const phoneNumber = useTypedSelector(({ login }) => login.phoneNumber);
  return (
    <IncorrectAccountCard
      question={staticTr(
        t("Is +{extension}{phoneNumber} your correct phone number? Please check and try again.", {
          extension,
          phoneNumber,
        }),
      )}
      changeLabel={staticTr(t("Change phone number"))}
    />
  );
};
