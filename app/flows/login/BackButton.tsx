import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { navigationRef } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";
import { navigate } from "./machineNavigation";

const goBack = () => {
  if (!navigationRef.isReady()) return;
  if (navigationRef.canGoBack()) navigationRef.goBack();
  else navigate("LOGIN_V2");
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
