import type * as Audio from "expo-audio";
import type * as Notifications from "expo-notifications";
import type { Permission, PermissionAnswer } from "./permissions.types";

export type { Permission, PermissionAnswer };

// Both packages look for their native half while they load.
const audio = (): typeof Audio => require("expo-audio");
const notifications = (): typeof Notifications => require("expo-notifications");

type PhoneAnswer = { granted: boolean; canAskAgain: boolean };

const inWords = ({ granted, canAskAgain }: PhoneAnswer): PermissionAnswer =>
  granted ? "granted" : canAskAgain ? "denied" : "blocked";

/** Reads the permission without asking the user. */
export const checkPermission = async (permission: Permission): Promise<PermissionAnswer> =>
  inWords(
    await (permission === "microphone"
      ? audio().getRecordingPermissionsAsync()
      : notifications().getPermissionsAsync()),
  );

/** Asks the user where the phone still allows it. */
export const requestPermission = async (permission: Permission): Promise<PermissionAnswer> =>
  inWords(
    await (permission === "microphone"
      ? audio().requestRecordingPermissionsAsync()
      : notifications().requestPermissionsAsync()),
  );
