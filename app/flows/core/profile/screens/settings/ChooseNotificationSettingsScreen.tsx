import { useEffect, useState } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { dispatch, request } from "@/requests/request";
import { mapNotificationChoices } from "@/referenceData/notificationChoices";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { openPhonePermissionSettingsForNotification } from "../../notifications/openPhonePermissionSettings";
import { useNotificationSettings } from "../../notifications/useNotificationSettings";
import { SettingsButtonList } from "../../SettingsButtonList";
import { isAccountKnown } from "../isAccountKnown";

const CHECK_EVERY_MS = 500;

/** Leads to the phone's settings, and keeps checking whether the user has allowed notifications there. */
const NotificationPermissionDenied = () => {
  useEffect(() => {
    const timer = setInterval(() => dispatch(request("device/checkNotificationPermission")), CHECK_EVERY_MS);
    return () => clearInterval(timer);
  }, []);
  return (
    <>
      <View style={styles.words}>
        <PlioText type="subheadingBold" color="white" align="center">
          {staticTr(t("Notifications are off 😢"))}
        </PlioText>
        <PlioText type="body" color="white" align="center">
          {staticTr(
            t(
              "Turn on notifications from Settings on your phone so you can know when your friends are online and hanging out!",
            ),
          )}
        </PlioText>
      </View>
      <Image source={nativeAssets.artPopupImagesStartRoom} resizeMode="contain" style={styles.picture} />
      <CoreButtonPrimary
        variant="cta"
        icon="bell"
        label={staticTr(t("Turn on Notifications"))}
        onPress={openPhonePermissionSettingsForNotification}
      />
    </>
  );
};

/** These switches come first on the page. The values are replaced by the stored ones. */
const shownFirst = {
  notificationNewFriend: true,
  notificationFriendOnline: true,
  notificationRoom: true,
  notificationCommentLike: true,
};

const NotificationCustomization = () => {
  const appUser = useTypedSelector((state) => state.appUser);
  const { notificationSettingList, setNotificationSettingValue } = useNotificationSettings(
    { ...shownFirst, ...mapNotificationChoices((name) => appUser[name]) },
    { autoSave: true },
  );
  return (
    <>
      <PlioText type="body" color="white" align="center">
        {staticTr(t("Choose which notifications you want to get 🔔📲"))}
      </PlioText>
      <SettingsButtonList
        buttons={notificationSettingList.map(({ id, value, icon, heading }) => ({
          icon,
          label: heading,
          checkbox: value,
          onPress: () => setNotificationSettingValue(!value, id),
        }))}
      />
    </>
  );
};

/**
 * Every change saves all choices together. Until the stored ones are loaded, and while a change from an earlier visit
 * is being saved, a new one would overwrite the others.
 */
const useAreChoicesKnown = () => {
  const isSettled = useTypedSelector(
    (state) => isAccountKnown(state) && !state.appUser.isUpdatingNotificationPreferences,
  );
  const [isKnown, setIsKnown] = useState(isSettled);
  if (isSettled && !isKnown) setIsKnown(true);
  return isKnown;
};

export const ChooseNotificationSettingsScreen = () => {
  const isDenied = useTypedSelector(({ appUser }) => appUser.notificationPermissionStatus === "DENIED");
  const isKnown = useAreChoicesKnown();
  return (
    <PlioLoadingView dark loading={!isDenied && !isKnown}>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
        {isDenied ? <NotificationPermissionDenied /> : <NotificationCustomization />}
      </ScrollView>
    </PlioLoadingView>
  );
};

const styles = StyleSheet.create({
  page: {
    gap: rel(24),
    paddingTop: headerHeight + rel(24),
    paddingHorizontal: rel(16),
    paddingBottom: rel(24),
  },
  words: { gap: rel(8) },
  picture: { alignSelf: "center", width: rel(260), height: rel(260) },
});
