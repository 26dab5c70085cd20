/** Turns an exported build into an update for phones. */
import { createHash, randomUUID } from "node:crypto";
import { cpSync, existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { extname, join } from "node:path";
import { ensureKeys } from "./signing";

export type UpdatePlatform = "android" | "ios" | "web";

export type PublishedAsset = {
  /** Path below the update's folder. */
  file: string;
  hash: string;
  key: string;
  contentType: string;
  fileExtension: string;
};

export type PublishedUpdate = {
  id: string;
  createdAt: string;
  runtimeVersion: string;
  /** The app's settings; a phone that runs the update reads them from here. */
  expoClient: object;
  platforms: Partial<Record<UpdatePlatform, { launchAsset: PublishedAsset; assets: PublishedAsset[] }>>;
};

type ExportMetadata = {
  fileMetadata: Partial<Record<UpdatePlatform, { bundle: string; assets: { path: string; ext: string }[] }>>;
};

const contentTypes: Record<string, string> = {
  jpg: "image/jpeg",
  js: "application/javascript",
  json: "application/json",
  mp3: "audio/mpeg",
  otf: "font/otf",
  png: "image/png",
  ttf: "font/ttf",
  wav: "audio/wav",
};

/**
 * The folder of a stream of updates: "4.55.x" for the main release of that runtime version, "pr/123" for a pull
 * request. Phones read from the first two segments of an update's address which release they run.
 */
export const streamOf = (runtimeVersion: string, group?: string) =>
  !group || group === runtimeVersion ? runtimeVersion : join("pr", group);

const readMetadata = (exportFolder: string): ExportMetadata["fileMetadata"] => {
  const file = join(exportFolder, "metadata.json");
  const { fileMetadata } = existsSync(file)
    ? (JSON.parse(readFileSync(file, "utf8")) as ExportMetadata)
    : { fileMetadata: {} };
  const page = join(exportFolder, "index.html");
  const script = existsSync(page) && /<script src="\/?([^"]+)"/.exec(readFileSync(page, "utf8"))?.[1];
  return script ? { ...fileMetadata, web: { bundle: script, assets: [] } } : fileMetadata;
};

export const publishUpdate = ({
  updatesFolder,
  exportFolder,
  expoClient,
  group,
}: {
  updatesFolder: string;
  exportFolder: string;
  expoClient: { runtimeVersion: string };
  group?: string;
}): PublishedUpdate => {
  if (group && !/^[\w.-]{1,100}$/.test(group)) throw new Error(`"${group}" cannot name an update group.`);
  ensureKeys(updatesFolder);

  const describe = (file: string, extension: string): PublishedAsset => {
    const content = readFileSync(join(exportFolder, file));
    return {
      file,
      hash: createHash("sha256").update(content).digest("base64url"),
      key: createHash("md5").update(content).digest("hex"),
      contentType: contentTypes[extension] ?? "application/octet-stream",
      fileExtension: `.${extension}`,
    };
  };
  const platforms = Object.entries(readMetadata(exportFolder)).map(([platform, { bundle, assets }]) => [
    platform,
    {
      launchAsset: { ...describe(bundle, extname(bundle).slice(1)), contentType: "application/javascript" },
      assets: assets.map(({ path, ext }) => describe(path, ext)),
    },
  ]);
  if (!platforms.length) throw new Error(`${exportFolder} holds no exported app.`);

  const update: PublishedUpdate = {
    id: randomUUID(),
    createdAt: new Date().toISOString(),
    runtimeVersion: expoClient.runtimeVersion,
    expoClient,
    platforms: Object.fromEntries(platforms),
  };
  const stream = join(updatesFolder, "published", streamOf(update.runtimeVersion, group));
  const unfinished = join(updatesFolder, "unfinished", update.id);
  mkdirSync(stream, { recursive: true });
  cpSync(exportFolder, unfinished, { recursive: true });
  writeFileSync(join(unfinished, "update.json"), JSON.stringify(update));
  // Phones may ask at any moment, and must never get half an update.
  renameSync(unfinished, join(stream, update.id));
  return update;
};
