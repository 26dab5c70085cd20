/**
 * Publishes the current state of the app as an update over the air, for the phones of the local backend:
 *
 *   node scripts/withPackages.mjs scripts/publishUpdate.ts [--platform web] [--group 123]
 *
 * Without a platform, it is for all three. A group is a pull request, to which testers can switch.
 */
import { spawnSync } from "node:child_process";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { parseArgs } from "node:util";
import { publishUpdate } from "../backend/updates/publish";
import { certificateFile } from "../backend/updates/signing";

const project = dirname(__dirname);
const updatesFolder = join(project, ".cache/backend/updates");

const runExpo = (words: string[], output: "inherit" | "pipe") => {
  const { status, stdout } = spawnSync(
    process.execPath,
    [join(project, "node_modules/expo/bin/cli"), ...words],
    { cwd: project, encoding: "utf8", stdio: ["ignore", output, "inherit"] },
  );
  if (status !== 0) throw new Error("The app could not be built.");
  return stdout;
};

const main = () => {
  const { values } = parseArgs({
    options: { platform: { type: "string", multiple: true }, group: { type: "string" } },
  });
  const platforms = values.platform ?? ["android", "ios", "web"];
  const exportFolder = mkdtempSync(join(tmpdir(), "plio-update-"));
  try {
    const expoClient = JSON.parse(runExpo(["config", "--type", "public", "--json"], "pipe"));
    const choice = platforms.flatMap((platform) => ["--platform", platform]);
    runExpo(["export", "--output-dir", exportFolder, ...choice], "inherit");
    const { id } = publishUpdate({ updatesFolder, exportFolder, expoClient, group: values.group });
    console.log(`\nPublished ${id}. Phones accept it if they ship ${certificateFile(updatesFolder)}.`);
  } finally {
    rmSync(exportFolder, { recursive: true, force: true });
  }
};

try {
  main();
} catch (err) {
  console.error(err instanceof Error ? err.message : err);
  process.exitCode = 1;
}
