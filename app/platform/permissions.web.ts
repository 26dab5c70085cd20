import { showDialog } from "./dialogs.web";
import "./launch.web";
import type { Permission, PermissionAnswer } from "./permissions.types";

const NOTIFICATIONS_KEY = "notificationPermission";

export const setNotificationsAllowed = (areAllowed: boolean) =>
  localStorage.setItem(NOTIFICATIONS_KEY, areAllowed ? "granted" : "blocked");

/** The shade of the phone's frame shows notifications, so the browser's own permission does not matter. */
const checkNotifications = () =>
  (localStorage.getItem(NOTIFICATIONS_KEY) as PermissionAnswer | null) ??
  ("denied" satisfies PermissionAnswer);

const askForNotifications = () =>
  new Promise<void>((resolve) => {
    const answer = (areAllowed: boolean) => () => {
      setNotificationsAllowed(areAllowed);
      resolve();
    };
    showDialog({
      title: "Allow Plio to send you notifications?",
      buttons: [
        { text: "Don’t allow", style: "cancel", onPress: answer(false) },
        { text: "Allow", onPress: answer(true) },
      ],
    });
  });

const microphoneAnswers: Record<PermissionState, PermissionAnswer> = {
  granted: "granted",
  prompt: "denied",
  denied: "blocked",
};

const checkMicrophone = async (): Promise<PermissionAnswer> => {
  if (!navigator.mediaDevices) return "unavailable";
  try {
    const { state } = await navigator.permissions.query({ name: "microphone" as PermissionName });
    return microphoneAnswers[state];
  } catch {
    // Some browsers do not answer this question; asking the user still works there.
    return "denied";
  }
};

export const checkPermission = async (permission: Permission): Promise<PermissionAnswer> =>
  permission === "microphone" ? checkMicrophone() : checkNotifications();

export const requestPermission = async (permission: Permission): Promise<PermissionAnswer> => {
  if (permission === "notifications") {
    if (checkNotifications() === "denied") await askForNotifications();
    return checkNotifications();
  }
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
    stream.getTracks().forEach((track) => track.stop());
    return "granted";
  } catch {
    return checkMicrophone();
  }
};
