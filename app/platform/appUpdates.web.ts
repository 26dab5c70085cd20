import Constants from "expo-constants";
import type { UpdateCheck, UpdateLogEntry } from "./appUpdates.types";
import { buildConfig } from "./buildConfig.web";
import "./launch.web";

type Update = { id: string; createdAt: string; launchAsset: { url: string } };

const RUNNING_KEY = "runningUpdate";

const running: Pick<Update, "id" | "createdAt"> | null = JSON.parse(
  localStorage.getItem(RUNNING_KEY) ?? "null",
);

export const runningUpdate: { id: string | null; createdAt: Date | null } = {
  id: running?.id ?? null,
  createdAt: running && new Date(running.createdAt),
};

const parameters = new Map<string, string>();

export const setUpdateRequestParameter = async (name: string, value: string | null): Promise<void> => {
  if (value === null) parameters.delete(name);
  else parameters.set(name, value);
};

const quote = (text: string) => `"${text.replace(/["\\]/g, "\\$&")}"`;

const findUpdate = async (): Promise<Update | null> => {
  const answer = await fetch(`${buildConfig.hosts?.production?.updates}/manifest`, {
    headers: {
      accept: "application/expo+json",
      "expo-protocol-version": "1",
      "expo-platform": "web",
      "expo-runtime-version": String(Constants.expoConfig?.runtimeVersion),
      "expo-current-update-id": running?.id ?? "",
      "expo-extra-params": [...parameters].map(([name, value]) => `${name}=${quote(value)}`).join(", "),
    },
  });
  if (!answer.ok) throw new Error(`The update server answered ${answer.status}`);
  return answer.status === 204 ? null : answer.json();
};

export const checkForAppUpdate = async (): Promise<UpdateCheck> => {
  const update = await findUpdate();
  if (!update) return { isAvailable: false };
  const { id, createdAt, launchAsset } = update;
  return { isAvailable: true, manifest: { id, createdAt, launchAssetUrl: launchAsset.url } };
};

let downloaded: Update | null = null;

export const fetchAppUpdate = async (): Promise<{ isNew: boolean }> => {
  const update = await findUpdate();
  if (!update) return { isNew: false };
  const script = await fetch(update.launchAsset.url);
  if (!script.ok) throw new Error(`The update could not be downloaded: ${script.status}`);
  await script.arrayBuffer();
  downloaded = update;
  return { isNew: true };
};

/**
 * Only loads the page again, which gets its scripts from its own server. The downloaded ones are never run: the
 * download shows that the update is available.
 */
export const reloadApp = async (): Promise<void> => {
  if (downloaded) {
    const { id, createdAt } = downloaded;
    localStorage.setItem(RUNNING_KEY, JSON.stringify({ id, createdAt }));
  }
  window.location.reload();
};

export const readUpdateLog = async (_lastMilliseconds: number): Promise<UpdateLogEntry[]> => [];
