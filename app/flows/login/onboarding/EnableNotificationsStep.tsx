/*
 * Asks the user about notifications, first with an invitation to allow them all, then, after
 * “Customize”, with a list of single choices. Both ways of agreeing end in `allow`, which sends
 * the preferences and asks for the permission; “Later” just records that answer. No callback
 * reports the end of the step: the requests change the store, and the step reads its busy state
 * from there.
 */
import { useState } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { dispatch, request } from "@/requests/request";
import { FadingEdge } from "@/components/frames/FadingEdge";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { useNotificationSettings } from "@/flows/core/profile/notifications/useNotificationSettings";
import { SettingsButtonList } from "@/flows/core/profile/SettingsButtonList";
import { mapNotificationChoices, type NotificationPreferences } from "@/referenceData/notificationChoices";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { Headline } from "../screens/Headline";
import { RewardCTAButton } from "./rewards/RewardCTAButton";
import { stepTopPadding } from "./stepLayout";

/**
 * Has each choice switched on. The invitation sends it as it is, and the list starts from it, so a
 * user who customizes switches things off.
 */
const all = mapNotificationChoices(() => true);

/**
 * Neither request is awaited here. The flags in the store show when they are running.
 */
const allow = (preferences: NotificationPreferences) => {
  dispatch(request("UPDATE_NOTIFICATION_PREFERENCES", { ...preferences }));
  dispatch(request("device/requestNotificationPermission"));
};

/**
 * Does not ask for the permission. The status is no longer "UNDETERMINED" afterwards, which counts
 * as an answer below.
 */
const putOff = () =>
  dispatch(request("UPDATE_PUSH_NOTIFICATION_DEVICE_PERMISSION", { permissionStatus: "LATER" }));

const Invitation = ({ onCustomize }: { onCustomize: () => void }) => (
  <>
    <Headline
      title={staticTr(t("Stay in the loop!"))}
      text={staticTr(t("Notifications let you know when your friends are online and hanging out 😎"))}
    />
    <Image source={nativeAssets.artPopupImagesStartRoom} resizeMode="contain" style={styles.picture} />
    <View style={styles.buttons}>
      <RewardCTAButton
        type="ONBOARDING_NOTIFICATION_SETTINGS"
        label={staticTr(t("Allow Notifications"))}
        onPress={() => allow(all)}
      />
      <CoreButtonPrimary variant="default" label={staticTr(t("Customize"))} onPress={onCustomize} />
    </View>
  </>
);

const BUTTONS_BACKGROUND = "#58009A";

/**
 * The choices are kept by the hook and sent together when the user taps “Enable Notifications”.
 * “Later” sends none of them.
 */
const Choices = () => {
  const { notificationSettingList, notificationSettings, setNotificationSettingValue } =
    useNotificationSettings(all, {});
  return (
    <>
      <Headline
        title={staticTr(t("Notifications"))}
        text={staticTr(t("Choose what you want to know about!"))}
      />
      <ScrollView
        bounces={false}
        showsVerticalScrollIndicator={false}
        style={styles.choices}
        contentContainerStyle={styles.listEnd}
      >
        <SettingsButtonList
          buttons={notificationSettingList.map(({ id, value, icon, heading }) => ({
            icon,
            label: heading,
            checkbox: value,
            // `value` is what the row shows now, so a tap on a checked row passes false.
            onPress: () => setNotificationSettingValue(!value, id),
          }))}
        />
      </ScrollView>
      <View style={styles.buttons}>
        <FadingEdge edge="top" color={BUTTONS_BACKGROUND} height={rel(40)} />
        <RewardCTAButton
          type="ONBOARDING_NOTIFICATION_SETTINGS"
          label={staticTr(t("Enable Notifications"))}
          onPress={() => allow(notificationSettings)}
        />
        <CoreButtonPrimary variant="default" label={staticTr(t("Later"))} onPress={putOff} />
      </View>
    </>
  );
};

export const EnableNotificationsStep = () => {
  // Set to true by “Customize” and not set back, so there is no way from the list to the
  // invitation.
  const [isCustomizing, setIsCustomizing] = useState(false);
  const { bottom } = useSafeAreaInsets();
  // The three flags cover requests that are still running. The status keeps the step busy after
  // they have ended, so the buttons do not seem ready again in the moment before the app opens.
  const isBusy = useTypedSelector(
    ({ appUser }) =>
      // The user has answered, and the app opens next.
      appUser.notificationPermissionStatus !== "UNDETERMINED" ||
      appUser.isRequestingNotificationPermission ||
      appUser.isCheckingNotificationPermission ||
      appUser.isUpdatingNotificationPreferences,
  );
  return (
    <PlioLoadingView isTransparent loading={isBusy} viewStyle={styles.view}>
      <View style={[styles.step, { paddingBottom: Math.max(bottom, rel(24)) }]}>
        {isCustomizing ? <Choices /> : <Invitation onCustomize={() => setIsCustomizing(true)} />}
      </View>
    </PlioLoadingView>
  );
};

/**
 * The picture and the list may shrink, while the texts and buttons keep their height. On a low
 * screen the buttons therefore stay in view and the list scrolls.
 */
const styles = StyleSheet.create({
  view: { backgroundColor: palette.transparent },
  step: {
    flex: 1,
    alignItems: "center",
    justifyContent: "space-between",
    gap: rel(16),
    paddingTop: stepTopPadding,
    paddingHorizontal: rel(24),
  },
  picture: { width: rel(300), aspectRatio: 1, flexShrink: 1 },
  choices: { alignSelf: "stretch", flexShrink: 1 },
  listEnd: { paddingBottom: rel(24) },
  buttons: { alignSelf: "stretch", gap: rel(12) },
});
