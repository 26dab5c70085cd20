import type * as Audio from "expo-audio";
import type * as Notifications from "expo-notifications";
import type { Permission, PermissionAnswer } from "./permissions.types";
import { platform } from "./platform";
import { secureStorage } from "./secureStorage";

export type { Permission, PermissionAnswer };

// Both packages look for their native half while they load.
const audio = (): typeof Audio => require("expo-audio");
const notifications = (): typeof Notifications => require("expo-notifications");

type PhoneAnswer = { granted: boolean; canAskAgain: boolean };

const inWords = ({ granted, canAskAgain }: PhoneAnswer): PermissionAnswer =>
  granted ? "granted" : canAskAgain ? "denied" : "blocked";

/**
 * Android may answer "blocked" although it would ask again: after a restored backup, and when the question was closed
 * without an answer. So a permission counts as blocked only after two refusals in a row. The last refusal is kept in
 * secure storage, which no backup copies to another phone.
 */
const keyOfRefusal = (permission: Permission) => `refused.${permission}`;

const readRefusal = (permission: Permission) =>
  secureStorage.getItem(keyOfRefusal(permission)).catch(() => null);

const keepAnswer = (permission: Permission, answer: PermissionAnswer) => {
  const key = keyOfRefusal(permission);
  const keeping = answer === "granted" ? secureStorage.removeItem(key) : secureStorage.setItem(key, answer);
  return keeping.catch(() => undefined);
};

/** Reads the permission without asking the user. */
export const checkPermission = async (permission: Permission): Promise<PermissionAnswer> => {
  const answer = inWords(
    await (permission === "microphone"
      ? audio().getRecordingPermissionsAsync()
      : notifications().getPermissionsAsync()),
  );
  if (platform.OS !== "android") return answer;
  if (answer === "granted") await keepAnswer(permission, answer);
  return answer === "blocked" && (await readRefusal(permission)) !== "blocked" ? "denied" : answer;
};

/** Asks the user where the phone still allows it. */
export const requestPermission = async (permission: Permission): Promise<PermissionAnswer> => {
  const answer = inWords(
    await (permission === "microphone"
      ? audio().requestRecordingPermissionsAsync()
      : notifications().requestPermissionsAsync()),
  );
  if (platform.OS !== "android") return answer;
  const isFirstRefusal = answer === "blocked" && !(await readRefusal(permission));
  const known = isFirstRefusal ? "denied" : answer;
  await keepAnswer(permission, known);
  return known;
};
