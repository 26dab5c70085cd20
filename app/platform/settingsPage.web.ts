/** Plays the phone's own settings page of the app, which a browser does not have. */
import { setOtherAppInFront } from "./appState.web";
import { showDialog } from "./dialogs.web";
import { checkBrowserMicrophone, checkPermission, setAllowed } from "./permissions.web";
import type { Permission } from "./permissions.types";
import { t } from "./tr";

/**
 * Settles once the dialog is shown, not when it is closed.
 */
export const showSettingsPage = async (): Promise<void> => {
  const areNotificationsOn = (await checkPermission("notifications")) === "granted";
  // "denied" counts as on: the browser has only not asked yet.
  const isMicrophoneOn = !["blocked", "unavailable"].includes(await checkPermission("microphone"));
  // The app's own switch cannot lift the browser's block, so in that case the dialog explains it
  // and leaves the microphone button out.
  const isBlockedByBrowser = (await checkBrowserMicrophone()) === "blocked";

  // Makes the handler of a button. If notifications are on, the button stores false and opens the
  // page again, which reads the permissions afresh and so offers to turn them on.
  const change = (permission: Permission, isAllowed: boolean) => () => {
    setAllowed(permission, isAllowed);
    void showSettingsPage();
  };
  // The app counts as covered while the page is open. Switching a permission leaves it so; "Done"
  // brings the app back to the front.
  setOtherAppInFront(true);
  showDialog({
    title: t("Plio in this phone’s settings"),
    message: [
      t(areNotificationsOn ? "Notifications are on." : "Notifications are off."),
      t(isMicrophoneOn ? "The microphone is on." : "The microphone is off."),
      ...(isBlockedByBrowser
        ? ["", t("Your browser blocks it. You can allow it next to this page’s address.")]
        : []),
    ].join("\n"),
    buttons: [
      {
        text: t(areNotificationsOn ? "Turn notifications off" : "Turn notifications on"),
        onPress: change("notifications", !areNotificationsOn),
      },
      ...(isBlockedByBrowser
        ? []
        : [
            {
              text: t(isMicrophoneOn ? "Turn microphone off" : "Turn microphone on"),
              onPress: change("microphone", !isMicrophoneOn),
            },
          ]),
      { text: t("Done"), style: "cancel", onPress: () => setOtherAppInFront(false) },
    ],
  });
};
