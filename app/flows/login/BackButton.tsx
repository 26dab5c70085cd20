import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { canGoBack, navigationRef } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { showLoginScreen } from "./machineNavigation";

const goBack = () => {
  if (canGoBack()) navigationRef.goBack();
  else showLoginScreen("LOGIN_V2");
};

/** Leads out of every screen of the sign-in, also out of one that the app has opened on. */
export const BackButton = () => (
  <CoreButtonIcon
    variant="transparent"
    icon="arrowLeft"
    accessibilityLabel={staticTr(t("Back"))}
    onPress={goBack}
  />
);
