import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { navigate } from "@/routes/navigationService";
import { PlaceholderPage } from "@/componentsCore/placeholder/PlaceholderPage";
import { staticTr, t } from "@/translation/tr";

/** The own profile is not there yet. */
export const PrivateProfileScreen = () => (
  <PlaceholderPage
    picture="artEmptyProfile"
    title={staticTr(t("Profile"))}
    line={staticTr(t("Soon this is all you: your avatar, your name and what you are into."))}
  >
    <CoreButtonPrimary
      variant="cta"
      label={staticTr(t("Settings"))}
      onPress={() => navigate("SETTINGS", {})}
    />
  </PlaceholderPage>
);
