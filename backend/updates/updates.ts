/** The update server: offers each phone the newest published update that it does not run yet. */
import { existsSync, readFileSync, readdirSync } from "node:fs";
import type { IncomingMessage } from "node:http";
import { join } from "node:path";
import { parseDictionary } from "structured-headers";
import { isRecord } from "../../app/utils/isRecord";
import { notFound, sendJson } from "../server/answers";
import { findFile, isFile, sendFile } from "../server/files";
import type { Addresses } from "../server/hosts";
import { Refusal } from "../server/refusal";
import type { Service } from "../server/service";
import { streamOf, type PublishedAsset, type PublishedUpdate, type UpdatePlatform } from "./publish";
import { signText } from "./signing";

/**
 * What a phone said in its latest manifest request. Platform and stream are plain header text and
 * may name something that does not exist.
 */
type Phone = { platform: string; stream: string; currentUpdateId: string };

export type Updates = {
  service: Service;
  /** What a phone is told about its version: "PATCH" only while an update waits for it. */
  getOutdatedType: (deviceId: string, wanted: string | null) => string | null;
};

/**
 * A folder that is missing, or a file in its place, counts as empty.
 */
const list = (folder: string) => {
  try {
    return readdirSync(folder);
  } catch {
    return [];
  }
};

/**
 * Checks what choosing and listing rely on: the date for sorting, and the files of each platform.
 * {"android": {}} fails, because it has no launch asset.
 */
const isWhole = (update: unknown): update is PublishedUpdate =>
  isRecord(update) &&
  typeof update.createdAt === "string" &&
  isRecord(update.platforms) &&
  Object.values(update.platforms).every(
    (files) => isRecord(files) && isRecord(files.launchAsset) && Array.isArray(files.assets),
  );

/** Leaves out a damaged update, so that phones still get the others. */
const readUpdate = (file: string): PublishedUpdate[] => {
  // Returns a list of one or none, which flatMap in `findNewest` joins, so a damaged update simply
  // vanishes from the choice.
  try {
    const update: unknown = JSON.parse(readFileSync(file, "utf8"));
    if (isWhole(update)) return [update];
  } catch {
    // Reported below.
  }
  console.warn(`This update cannot be read, and no phone is offered it: ${file}`);
  return [];
};

/**
 * A missing header becomes an empty text.
 */
const headerOf = ({ headers }: IncomingMessage, name: string) => String(headers[name] ?? "");

const readExtraParams = (request: IncomingMessage): Record<string, string> => {
  try {
    const entries = [...parseDictionary(headerOf(request, "expo-extra-params"))];
    // The parser gives each value as a pair of the item and its parameters, and only the item is
    // kept. `device-id="a", update-group="123"` becomes {"device-id": "a", "update-group": "123"}.
    return Object.fromEntries(entries.map(([name, [value]]) => [name, String(value)]));
  } catch {
    throw new Refusal("INVALID_REQUEST", { text: "The header expo-extra-params cannot be read" });
  }
};

/**
 * Published updates are read from the disk for each question, so a publication counts without a
 * restart. The phones are kept in memory only: after a restart, each is unknown until it asks
 * again.
 */
export const createUpdates = (folder: string, addresses: Addresses): Updates => {
  const published = join(folder, "published");
  const phones = new Map<string, Phone>();
  const sentToAsk = new Set<string>();

  // Dates come from toISOString, whose texts sort in order of time, so comparing them as text puts
  // the newest first. Updates without files for the phone's platform are dropped before the
  // choice, so a newer one for iOS does not hide an older one for Android.
  const findNewest = ({ platform, stream }: Phone): PublishedUpdate | undefined => {
    const place = findFile(published, stream);
    if (!place) return undefined;
    // Phones name the stream, so its folder may contain something else than updates.
    return list(place)
      .map((id) => join(place, id, "update.json"))
      .filter((file) => isFile(file))
      .flatMap(readUpdate)
      .filter(({ platforms }) => platforms[platform as UpdatePlatform])
      .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt))[0];
  };
  const findWaiting = (phone: Phone) => {
    const newest = findNewest(phone);
    // Only the newest id is compared. A phone on any other update, or on the build it was
    // installed with, is offered the newest. With nothing published for it, the result is
    // undefined as well.
    return newest?.id === phone.currentUpdateId ? undefined : newest;
  };

  const createManifest = (update: PublishedUpdate, { platform, stream }: Phone) => {
    // The platform is present, because `findNewest` returns only updates that have it.
    const { launchAsset, assets } = update.platforms[platform as UpdatePlatform]!;
    // Swaps the file's path for its address: "assets/9f2b" in stream pr/123 ends in /pr/123/, the
    // update's id and /assets/9f2b. The stream is split at both kinds of slash, because `join`
    // writes backslashes on Windows.
    const withUrl = ({ file, ...asset }: PublishedAsset) => ({
      ...asset,
      url: [addresses.http("updates"), ...stream.split(/[\\/]/), update.id, file].join("/"),
    });
    const { id, createdAt, runtimeVersion, expoClient } = update;
    return {
      id,
      createdAt,
      runtimeVersion,
      launchAsset: withUrl(launchAsset),
      assets: assets.map(withUrl),
      metadata: {},
      extra: { expoClient },
    };
  };

  const service: Service = {
    request: async (request, response, { pathname }) => {
      // The app asks for newer native builds, to tell testers of them. This backend has none.
      if (/^\/(android|ios)-native\.json$/.test(pathname)) return sendJson(response, 200, {});
      if (pathname !== "/manifest") {
        // Files are looked up below `published` only. The keys lie in a folder beside it.
        const file = findFile(published, pathname);
        if (!file || !isFile(file)) throw notFound(pathname);
        return sendFile(request, response, file);
      }

      const { "device-id": deviceId, "update-group": group } = readExtraParams(request);
      // The id is lowercased to match those from randomUUID, so a phone that sends it in capitals
      // is still recognised.
      const phone: Phone = {
        platform: headerOf(request, "expo-platform"),
        stream: streamOf(headerOf(request, "expo-runtime-version"), group),
        currentUpdateId: headerOf(request, "expo-current-update-id").toLowerCase(),
      };
      // Remembered before the answer is chosen, so even a 204 updates what `getOutdatedType`
      // knows. A phone that sends no device id still gets its answer.
      if (deviceId) phones.set(deviceId, phone);

      const protocol = {
        "expo-protocol-version": "1",
        "expo-sfv-version": "0",
        "cache-control": "private, max-age=0",
      };
      const update = findWaiting(phone);
      // 204 tells the phone that there is nothing new for it.
      if (!update) {
        response.writeHead(204, protocol).end();
        return;
      }
      // Turned into text once, because the signature holds for exactly these characters. The same
      // text must be signed and sent.
      const text = JSON.stringify(createManifest(update, phone));
      response.writeHead(200, {
        ...protocol,
        "content-type": "application/expo+json; charset=utf-8",
        "expo-signature": signText(folder, text),
      });
      response.end(text);
    },
  };

  return {
    service,
    getOutdatedType: (deviceId, wanted) => {
      // Any other wish passes unchanged; only "PATCH" depends on a waiting update.
      if (wanted !== "PATCH") return wanted;
      const phone = phones.get(deviceId);
      // Uses the phone's last request, so the answer turns to null once the phone has asked again
      // while running the newest update.
      if (phone) return findWaiting(phone) ? "PATCH" : null;
      // The phone must ask before its version is known. It is told to only once, in case it never does.
      if (sentToAsk.has(deviceId) || !existsSync(published)) return null;
      sentToAsk.add(deviceId);
      return "PATCH";
    },
  };
};
