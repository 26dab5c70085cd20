import { Linking } from "react-native";
import * as Application from "expo-application";
import { platform } from "./platform";

/** The link that started the app, or null. */
export const getInitialUrl = (): Promise<string | null> => Linking.getInitialURL();

/** Links handed to the running app. */
export const onUrl = (listener: (url: string) => void): (() => void) => {
  const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
  return () => subscription.remove();
};

/** Whether an app that opens this address is installed. */
export const canOpenUrl = async (url: string): Promise<boolean> => url !== "" && Linking.canOpenURL(url);

/** Fails when nothing opens the address, with the code "EUNSPECIFIED" where no app for it is installed. */
export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

/** The phone's settings page of this app. */
export const openAppSettings = (): Promise<void> => Linking.openSettings();

/** Where the phone turns this app's notifications on and off. */
export const openNotificationSettings = async (): Promise<void> => {
  if (platform.OS !== "android") return openAppSettings();
  await Linking.sendIntent("android.settings.APP_NOTIFICATION_SETTINGS", [
    { key: "android.provider.extra.APP_PACKAGE", value: Application.applicationId ?? "" },
  ]);
};

/** What the store knows about the link that led to this installation; null on iOS. */
export const getInstallReferrer = async (): Promise<string | null> => {
  if (platform.OS !== "android") return null;
  // Phones without that store fail here.
  return (await Application.getInstallReferrerAsync().catch(() => null)) || null;
};
