import { WENDLE_CONFIG } from "@/config/stage";
import { buildConfig } from "@/platform/buildConfig";
import { openUrl } from "@/platform/links";
import { change, dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import type { AppUserSlice } from "@/store/slices";
import { useTypedSelector } from "@/store/useTypedSelector";
import { translationLanguageSelector } from "@/translation/languageChoice";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import { SettingsButtonList } from "../../SettingsButtonList";

/** Users who chose "later" see the question for the permission again, on its own screen. */
const openNotifications = ({ notificationPermissionStatus }: AppUserSlice) => {
  if (notificationPermissionStatus === "LATER")
    dispatch(request("UPDATE_PUSH_NOTIFICATION_DEVICE_PERMISSION", { permissionStatus: "UNDETERMINED" }));
  else navigate("CHOOSE_NOTIFICATION_SETTINGS", {});
};

const writeFeedback = ({ displayName, userTag }: AppUserSlice, language: string) => {
  const subject = `${language}: ${staticTr(t("Feedback from {displayName}", { displayName }))} (${userTag})`;
  const address = buildConfig.maker?.feedbackEmail ?? "feedback@plio.invalid";
  openUrl(`mailto:${address}?subject=${encodeURIComponent(subject)}`).catch(() => undefined);
};

/** Without an email address, the user could not sign in to the account again. */
const logOut = ({ email, phoneNumber }: AppUserSlice) => {
  if (email) navigate("LOGOUT_POP_UP", {});
  else if (phoneNumber) navigate("DEPRECATE_PHONE_AUTH_PREVENT_LOGOUT_POP_UP", {});
  else navigate("LOGOUT_GUEST_POP_UP", {});
};

export const SettingsList = () => {
  const appUser = useTypedSelector((state) => state.appUser);
  const language = useTypedSelector(translationLanguageSelector);
  const isForMakers = WENDLE_CONFIG.APP_STAGE !== "LIVE";
  const hasFlags = isForMakers || appUser.plioAffiliation === "EMPLOYEE";
  return (
    <SettingsButtonList
      buttons={[
        { icon: "bell", label: staticTr(t("Notifications")), onPress: () => openNotifications(appUser) },
        {
          icon: "heart",
          label: staticTr(t("Account & Privacy")),
          onPress: () => navigate("ACCOUNT_AND_PRIVACY", {}),
        },
        {
          icon: "friends",
          label: staticTr(t("Tell us what you think!")),
          onPress: () => writeFeedback(appUser, language),
        },
        {
          icon: "game",
          label: staticTr(t("About {0}", { 0: noTr.ZINT })),
          onPress: () => navigate("ABOUT_POP_UP", {}),
        },
        { icon: "door", label: staticTr(t("Log out")), onPress: () => logOut(appUser) },
        ...(isForMakers
          ? [
              {
                icon: "list" as const,
                label: skipTr("Catalogue"),
                onPress: () => dispatch(change("dev/setCatalogueMode", { enabled: true })),
              },
            ]
          : []),
        ...(hasFlags
          ? [{ icon: "flag" as const, label: skipTr("Flags"), onPress: () => navigate("FLAGS", {}) }]
          : []),
      ]}
    />
  );
};
