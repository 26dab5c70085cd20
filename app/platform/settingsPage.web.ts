/** Plays the phone's own settings page of the app, which a browser does not have. */
import { setOtherAppInFront } from "./appState.web";
import { showDialog } from "./dialogs.web";
import { checkBrowserMicrophone, checkPermission, setAllowed } from "./permissions.web";
import type { Permission } from "./permissions.types";

const inWords = (isAllowed: boolean) => (isAllowed ? "on" : "off");

export const showSettingsPage = async (): Promise<void> => {
  const isNotified = (await checkPermission("notifications")) === "granted";
  // A question that the browser has yet to ask is no refusal.
  const isHeard = !["blocked", "unavailable"].includes(await checkPermission("microphone"));
  const isBrowserDeaf = (await checkBrowserMicrophone()) === "blocked";

  const change = (permission: Permission, isAllowed: boolean) => () => {
    setAllowed(permission, isAllowed);
    void showSettingsPage();
  };
  setOtherAppInFront(true);
  showDialog({
    title: "Plio in this phone’s settings",
    message: [
      `Notifications are ${inWords(isNotified)}.`,
      `The microphone is ${inWords(isHeard)}.`,
      ...(isBrowserDeaf ? ["\nThe browser refuses it: allow it beside the address of this page."] : []),
    ].join("\n"),
    buttons: [
      {
        text: `Turn notifications ${inWords(!isNotified)}`,
        onPress: change("notifications", !isNotified),
      },
      ...(isBrowserDeaf
        ? []
        : [{ text: `Turn microphone ${inWords(!isHeard)}`, onPress: change("microphone", !isHeard) }]),
      { text: "Done", style: "cancel", onPress: () => setOtherAppInFront(false) },
    ],
  });
};
