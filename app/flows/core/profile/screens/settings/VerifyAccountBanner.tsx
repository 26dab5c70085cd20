import { CoreAlert } from "@/componentsCore/alerts/CoreAlert";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";

/** An account without an address is gone with the phone. */
export const VerifyAccountBanner = () => (
  <CoreAlert
    mode="ERR"
    icon="emailAlert"
    body={staticTr(t("Add an email to save your progress!"))}
    ctaLabel={staticTr(t("Add Email"))}
    onPress={() => navigate("ENTER_EMAIL")}
  />
);
