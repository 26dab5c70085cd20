import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { staticTr, t } from "@/translation/tr";
import { sendOnStartEnterEmail, sendOnStartNewUser } from "../../loginFlow/loginFlow";

export const NoLocalUsersActions = () => (
  <>
    <CoreButtonPrimary variant="cta" label={staticTr(t("Start Playing!"))} onPress={sendOnStartNewUser} />
    <CoreButtonPrimary
      variant="list"
      label={staticTr(t("I already have an account"))}
      onPress={sendOnStartEnterEmail}
    />
  </>
);
