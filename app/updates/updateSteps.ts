/** The steps of the update machine that need the update package. */
import { resubscribeNativeVoipModules, unsubscribeNativeVoipModules } from "@/platform/voipPushes";
import {
  checkForAppUpdate,
  fetchAppUpdate,
  readUpdateLog,
  reloadApp,
  runningUpdate,
  setUpdateRequestParameter,
} from "@/platform/appUpdates";
import type { LogCategory } from "@/logging/logAnything";

export type UpdatesLogLevel = "warn" | "info";

/**
 * The caller passes in where records go. This module writes to no log of its own.
 */
export type UpdateLog = (record: {
  category: LogCategory;
  msg: string;
  context?: unknown;
  err?: unknown;
  event?: unknown;
}) => void;

type Permission = { isDev: boolean; updatesEnabled: boolean };

const hour = 3_600_000;

/**
 * The regular group is the empty text, which is handed over as null instead.
 */
const setParameters = async (deviceId: string, updateGroup: string) => {
  await setUpdateRequestParameter("device-id", deviceId);
  await setUpdateRequestParameter("update-group", updateGroup || null);
};

export const checkForUpdate = async ({
  deviceId,
  isDev,
  updatesEnabled,
  updateGroup,
  log,
}: Permission & { deviceId: string; updateGroup: string; log: UpdateLog }) => {
  // In development, or with updates switched off, no parameter is set, no request is made and
  // nothing is logged.
  if (isDev || !updatesEnabled) return { isAvailable: false };
  // Must finish before the check starts, so that the check already finds this device and group
  // set.
  await setParameters(deviceId, updateGroup);
  const { isAvailable, manifest } = await checkForAppUpdate();
  log({
    category: "INFO",
    msg: "CHECKED_FOR_UPDATE",
    context: {
      isAvailable,
      updateId: manifest?.id,
      createdAt: manifest?.createdAt,
      launchAssetUrl: manifest?.launchAssetUrl,
      currentUpdateId: runningUpdate.id,
      currentCreatedAt: runningUpdate.createdAt,
    },
  });
  return { isAvailable };
};

export const downloadUpdate = async ({ updatesEnabled }: Pick<Permission, "updatesEnabled">) =>
  updatesEnabled ? fetchAppUpdate() : { isNew: false };

/**
 * Resolves without doing anything if updates are off. A failed reload is thrown on to the caller,
 * after the subscriptions are back.
 */
export const installUpdate = async ({ updatesEnabled }: Pick<Permission, "updatesEnabled">) => {
  if (!updatesEnabled) return;
  // The native module must not call scripts that have ended.
  unsubscribeNativeVoipModules();
  try {
    await reloadApp();
  } catch (err) {
    // The scripts go on, and need the events of calls again.
    resubscribeNativeVoipModules();
    throw err;
  }
};

export const setUpdateParameters = async ({
  updatesEnabled,
  deviceId,
  updateGroup,
}: Pick<Permission, "updatesEnabled"> & { deviceId: string; updateGroup: string }) => {
  if (updatesEnabled) await setParameters(deviceId, updateGroup);
};

/**
 * Levels listed here are logged at either threshold. A level that is missing here has no category,
 * which also decides below that its message is not passed as an error.
 */
const categories: Partial<Record<string, LogCategory>> = {
  fatal: "UNKNOWN_EVENT",
  error: "UNKNOWN_EVENT",
  warn: "UNEXPECTED_EVENT",
};

/**
 * With the threshold "warn", an "info" entry is dropped and an "error" entry is kept. A level such
 * as "debug" is dropped at both thresholds.
 */
const shouldLog = (level: string, threshold: UpdatesLogLevel) =>
  level in categories || (level === "info" && threshold === "info");

/** Copies the new entries of the update package's own log. */
export const checkLogs = async ({
  lastUpdatesLogCheck,
  isDev,
  updatesEnabled,
  updatesLogLevel,
  log,
}: Permission & { lastUpdatesLogCheck?: number; updatesLogLevel: UpdatesLogLevel; log: UpdateLog }) => {
  // Taken before the log is read, so an entry written during the reading is not older than the
  // time returned for an empty result.
  const now = Date.now();
  if (isDev || !updatesEnabled) return { checkedAt: now };

  // The age to read stays between zero and one hour. A last check ten minutes ago gives 600,000,
  // one three hours ago gives 3,600,000, and one in the future, after the clock was set back,
  // gives 0.
  const sinceLastCheck = lastUpdatesLogCheck === undefined ? hour : now - lastUpdatesLogCheck;
  const entries = await readUpdateLog(Math.min(Math.max(sinceLastCheck, 0), hour));
  const newEntries = entries.filter(({ timestamp }) => timestamp >= (lastUpdatesLogCheck ?? 0));
  for (const entry of newEntries) {
    // A skipped entry still counts as read, because the returned time comes from the unfiltered
    // `newEntries`.
    if (!shouldLog(entry.level, updatesLogLevel)) continue;
    const category = categories[entry.level];
    log({
      category: category ?? "INFO",
      msg: "UPDATE_SERVICE_LOG",
      err: category && entry.message,
      context: entry,
    });
  }
  // One millisecond after the last entry, so that it is not read again.
  const lastEntry = newEntries.at(-1);
  return { checkedAt: lastEntry ? lastEntry.timestamp + 1 : now };
};
