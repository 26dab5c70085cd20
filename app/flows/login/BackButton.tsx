import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { canGoBack, navigationRef } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { showLoginScreen } from "./machineNavigation";

const goBack = () => {
  if (canGoBack()) navigationRef.goBack();
  else showLoginScreen("LOGIN_V2");
};

/** Also works on a screen with nothing below it, such as one that the app has started with. */
export const BackButton = () => (
  <CoreButtonIcon
    variant="transparent"
    icon="arrowLeft"
    accessibilityLabel={staticTr(t("Back"))}
    onPress={goBack}
  />
);
