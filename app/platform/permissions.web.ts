import { showDialog } from "./dialogs.web";
import "./launch.web";
import type { Permission, PermissionAnswer } from "./permissions.types";
import { t } from "./tr";

const keys: Record<Permission, string> = {
  notifications: "notificationPermission",
  microphone: "microphonePermission",
};

/** What the user has decided on this phone. */
const getDecision = (permission: Permission) =>
  localStorage.getItem(keys[permission]) as "granted" | "blocked" | null;

/** As if it were switched on the settings page of the phone. */
export const setAllowed = (permission: Permission, isAllowed: boolean) =>
  localStorage.setItem(keys[permission], isAllowed ? "granted" : "blocked");

/** The shade of the phone's frame shows notifications, so the browser's own permission does not matter. */
const checkNotifications = (): PermissionAnswer => getDecision("notifications") ?? "denied";

const askForNotifications = () =>
  new Promise<void>((resolve) => {
    const answer = (isAllowed: boolean) => () => {
      setAllowed("notifications", isAllowed);
      resolve();
    };
    showDialog({
      title: t("Allow Plio to send you notifications?"),
      buttons: [
        { text: t("Don’t allow"), style: "cancel", onPress: answer(false) },
        { text: t("Allow"), onPress: answer(true) },
      ],
    });
  });

/** Some browsers allow the microphone each time anew, or do not tell: what was allowed holds until the reload. */
let wasMicrophoneAllowed = false;

/** Follows the user's choice. Asked anew, the browser would answer only after the page has drawn the room. */
let microphoneStatus: Promise<PermissionStatus> | undefined;

/** Whether the browser itself lets the page hear, whatever the phone's settings say. */
export const checkBrowserMicrophone = async (): Promise<PermissionAnswer> => {
  if (!navigator.mediaDevices) return "unavailable";
  const undecided = wasMicrophoneAllowed ? "granted" : "denied";
  try {
    microphoneStatus ??= navigator.permissions.query({ name: "microphone" as PermissionName });
    const { state } = await microphoneStatus;
    return state === "denied" ? "blocked" : state === "granted" ? "granted" : undecided;
  } catch {
    return undecided;
  }
};

const checkMicrophone = async () =>
  getDecision("microphone") === "blocked" ? "blocked" : checkBrowserMicrophone();

export const checkPermission = async (permission: Permission): Promise<PermissionAnswer> =>
  permission === "microphone" ? checkMicrophone() : checkNotifications();

export const requestPermission = async (permission: Permission): Promise<PermissionAnswer> => {
  const answer = await checkPermission(permission);
  if (answer !== "denied") return answer;
  if (permission === "notifications") {
    await askForNotifications();
    return checkNotifications();
  }
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    stream.getTracks().forEach((track) => track.stop());
    wasMicrophoneAllowed = true;
  } catch {
    // What the browser says now is the answer.
  }
  microphoneStatus = undefined;
  return checkMicrophone();
};
