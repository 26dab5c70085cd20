import { showDialog } from "./dialogs.web";
import "./launch.web";
import type { Permission, PermissionAnswer } from "./permissions.types";
import { t } from "./tr";

const keys: Record<Permission, string> = {
  notifications: "notificationPermission",
  microphone: "microphonePermission",
};

const getDecision = (permission: Permission) =>
  localStorage.getItem(keys[permission]) as "granted" | "blocked" | null;

/** For the page that plays the phone's settings. */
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

/** Some browsers ask each time or do not tell the permission. There a yes counts until the page is reloaded. */
let wasMicrophoneAllowed = false;

/** Queried once, because a query is slow while the browser draws. The object follows later choices of the user. */
let microphoneStatus: Promise<PermissionStatus> | undefined;

/** What the browser itself allows, apart from the settings of the phone that it plays. */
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
    // Refused: the browser is asked below.
  }
  microphoneStatus = undefined;
  return checkMicrophone();
};
