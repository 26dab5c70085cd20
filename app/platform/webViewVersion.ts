/** Games run in Android's own web view, which is updated apart from the app and can be too old for them. */
import { PackageInfo } from "./packageInfo";

export const ANDROID_SYSTEM_WEB_VIEW_PACKAGE_ID = "com.google.android.webview";
export const ANDROID_SYSTEM_WEB_VIEW_PACKAGE_NAME = "System WebView";
export const ANDROID_SYSTEM_WEB_VIEW_PLAY_STORE_URL = `https://play.google.com/store/apps/details?id=${ANDROID_SYSTEM_WEB_VIEW_PACKAGE_ID}`;

const oldestUsable = 64;
const oldestRecommended = 119;

export const getMajorVersion = (version: string): number | null => {
  const digits = /^\d+/.exec(version.trim());
  return digits && Number(digits[0]);
};

/** False if the phone tells no version; true if the version does not begin with a number. */
const isOlderThan = async (oldestGood: number): Promise<boolean> => {
  try {
    const version = await PackageInfo.getPackageVersionName(ANDROID_SYSTEM_WEB_VIEW_PACKAGE_ID);
    return Boolean(version) && (getMajorVersion(version ?? "") ?? 0) < oldestGood;
  } catch {
    return false;
  }
};

export const isAndroidSystemWebViewOutdated = () => isOlderThan(oldestUsable);
export const isAndroidSystemWebViewUpgradeRecommended = () => isOlderThan(oldestRecommended);
