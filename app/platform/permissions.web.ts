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

/** Some browsers ask each time, or do not tell what was allowed: one yes then counts until the page is reloaded. */
let wasMicrophoneAllowed = false;

/** Kept, because it follows the user's choice by itself, and a new one takes the browser long while it draws. */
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
