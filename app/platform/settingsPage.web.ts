/** Plays the phone's own settings page of the app, which a browser does not have. */
import { setOtherAppInFront } from "./appState.web";
import { showDialog } from "./dialogs.web";
import { checkBrowserMicrophone, checkPermission, setAllowed } from "./permissions.web";
import type { Permission } from "./permissions.types";
import { t } from "./tr";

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
    title: t("Plio in this phone’s settings"),
    message: [
      t(isNotified ? "Notifications are on." : "Notifications are off."),
      t(isHeard ? "The microphone is on." : "The microphone is off."),
      ...(isBrowserDeaf ? ["", t("The browser refuses it: allow it beside the address of this page.")] : []),
    ].join("\n"),
    buttons: [
      {
        text: t(isNotified ? "Turn notifications off" : "Turn notifications on"),
        onPress: change("notifications", !isNotified),
      },
      ...(isBrowserDeaf
        ? []
        : [
            {
              text: t(isHeard ? "Turn microphone off" : "Turn microphone on"),
              onPress: change("microphone", !isHeard),
            },
          ]),
      { text: t("Done"), style: "cancel", onPress: () => setOtherAppInFront(false) },
    ],
  });
};
