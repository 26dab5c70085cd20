/*
 * Follows and opens links for the app in a browser, where the page around the phone plays the part
 * of the phone. The link of the start comes from the address of the page, later ones as messages
 * from the frame. Web addresses open in the browser itself, while others are only reported to the
 * frame.
 */
import { launchLink } from "./launch.web";
import { getPhone, onFrameMessage, phoneKnown, tellFrame } from "./phoneFrame.web";
import { showSettingsPage } from "./settingsPage.web";

/**
 * Set to null by the first `getInitialUrl`, so that the link of the start is given once.
 */
let unheard = launchLink;

export const getInitialUrl = async (): Promise<string | null> => {
  const url = unheard;
  unheard = null;
  return url;
};

export const onUrl = (listener: (url: string) => void): (() => void) =>
  onFrameMessage("linkOpened", ({ url }) => listener(url));

const isWebAddress = (url: string) => /^https?:/i.test(url);
const isOfEveryPhone = (url: string) => /^(https?|mailto|tel|sms):/i.test(url);

/** The page around the phone says which other apps are installed. */
export const canOpenUrl = async (url: string): Promise<boolean> => {
  if (isOfEveryPhone(url)) return true;
  await phoneKnown;
  return getPhone().installedApps.some((beginning) => url.startsWith(beginning));
};

export const openUrl = async (url: string): Promise<void> => {
  if (isWebAddress(url)) {
    const opened = window.open(url);
    if (!opened) throw new Error("The browser did not open the address");
    // Cuts the opened page's way back to this window. The option `noopener` would do so too, but
    // then `window.open` returns null even on success, and the check above would fail.
    opened.opener = null;
    return;
  }
  const [scheme = ""] = url.split(":", 1);
  if (!(await canOpenUrl(url))) {
    const err = new Error(`No installed app opens "${scheme}:" addresses`);
    throw Object.assign(err, { code: "EUNSPECIFIED" });
  }
  tellFrame({ type: "otherAppOpened", app: scheme, text: url });
};

/** In a browser only the page around the phone hands over links. */
export const ownSchemes: readonly string[] = [];

export const openAppSettings = showSettingsPage;
export const openNotificationSettings = showSettingsPage;

export const getInstallReferrer = async (): Promise<string | null> => null;
