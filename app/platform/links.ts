import { Linking } from "react-native";
import * as Application from "expo-application";
import Constants from "expo-constants";
import { getAppState } from "./appState";
import { platform } from "./platform";
import { PlioUtils } from "./plioUtils";

/** Links that came before there was a listener: a push can start the scripts long before the app is opened. */
const waiting: string[] = [];
/** Links that have been passed on, and must not be followed twice. */
const passedOn = new Set<string>();
let tell: ((url: string) => void) | undefined;

Linking.addEventListener("url", ({ url }) => {
  passedOn.add(url);
  if (tell) tell(url);
  else waiting.push(url);
});

/** Links that the running app gets, and those that were waiting. There is one listener at a time. */
export const onUrl = (listener: (url: string) => void): (() => void) => {
  tell = listener;
  waiting.splice(0).forEach(listener);
  return () => {
    if (tell !== listener) return;
    tell = undefined;
    // Android has closed the app: if the same link opens it again, it is to be followed again.
    if (getAppState() === "background") passedOn.clear();
  };
};

let hasAsked = false;

/**
 * The link that opened the app, or null. Gives each link once: Android can close and open an app whose scripts go on
 * running, as for a room.
 */
export const getInitialUrl = async (): Promise<string | null> => {
  // After a restart of the scripts alone, as for an update, the phone still names the old link.
  const isOld = !hasAsked && !(await PlioUtils.upsertIsNativeColdBoot());
  hasAsked = true;
  const url = await Linking.getInitialURL();
  // Android may name a link that the listener has had already.
  if (!url || passedOn.has(url)) return null;
  passedOn.add(url);
  return isOld ? null : url;
};

/** Whether an app that opens this address is installed. */
export const canOpenUrl = async (url: string): Promise<boolean> => url !== "" && Linking.canOpenURL(url);

/** Fails when nothing opens the address, with the code "EUNSPECIFIED" where no app for it is installed. */
export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

/** The schemes of addresses that open this app. On iPhones its id is one of them. */
export const ownSchemes: readonly string[] = [
  Constants.expoConfig?.scheme ?? [],
  Application.applicationId ?? [],
].flat();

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
  // Fails on phones without the Play Store.
  return (await Application.getInstallReferrerAsync().catch(() => null)) || null;
};
