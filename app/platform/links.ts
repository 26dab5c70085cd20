import { Linking } from "react-native";
import * as Application from "expo-application";
import Constants from "expo-constants";
import { getAppState } from "./appState";
import { platform } from "./platform";
import { PlioUtils } from "./plioUtils";

/** Links that nobody has heard of yet: a push may have started the app long before it shows. */
const unheard: string[] = [];
/** Links that are no news any more. */
const known = new Set<string>();
let tell: ((url: string) => void) | undefined;

Linking.addEventListener("url", ({ url }) => {
  known.add(url);
  if (tell) tell(url);
  else unheard.push(url);
});

/** Links handed to the running app, also those from before the listener, of which there is one at a time. */
export const onUrl = (listener: (url: string) => void): (() => void) => {
  tell = listener;
  unheard.splice(0).forEach(listener);
  return () => {
    if (tell !== listener) return;
    tell = undefined;
    // Android has closed the app. What opens it next is news, be it the same link.
    if (getAppState() === "background") known.clear();
  };
};

let hasAsked = false;

/**
 * The link that has opened the app, or null; each once. Android closes and opens an app while its scripts go on, say for
 * a room.
 */
export const getInitialUrl = async (): Promise<string | null> => {
  // Scripts that start anew in the same process, as after an update, would follow the old link again.
  const isOld = !hasAsked && !(await PlioUtils.upsertIsNativeColdBoot());
  hasAsked = true;
  const url = await Linking.getInitialURL();
  // Android names the latest one, also where the listener has heard of it.
  if (!url || known.has(url)) return null;
  known.add(url);
  return isOld ? null : url;
};

/** Whether an app that opens this address is installed. */
export const canOpenUrl = async (url: string): Promise<boolean> => url !== "" && Linking.canOpenURL(url);

/** Fails when nothing opens the address, with the code "EUNSPECIFIED" where no app for it is installed. */
export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

/** What addresses begin with that open this app. iPhones know it by its id, too. */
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
  // Phones without that store fail here.
  return (await Application.getInstallReferrerAsync().catch(() => null)) || null;
};
