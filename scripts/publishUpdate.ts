/**
 * Publishes the app as it is now to the local backend's phones, over the air:
 *
 *   node scripts/withPackages.mjs scripts/publishUpdate.ts [--platform web] [--group 123]
 *
 * Without a platform all three get it; a group names a pull request that testers can switch to.
 */
import { spawnSync } from "node:child_process";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { parseArgs } from "node:util";
import { expo } from "../app.json";
import { publishUpdate } from "../backend/updates/publish";
import { certificateFile } from "../backend/updates/signing";

const project = dirname(__dirname);
const { values } = parseArgs({
  options: { platform: { type: "string", multiple: true }, group: { type: "string" } },
});
const platforms = values.platform ?? ["android", "ios", "web"];
const exportFolder = mkdtempSync(join(tmpdir(), "plio-update-"));

const main = () => {
  const { status } = spawnSync(
    process.execPath,
    [
      join(project, "node_modules/expo/bin/cli"),
      "export",
      "--output-dir",
      exportFolder,
      ...platforms.flatMap((platform) => ["--platform", platform]),
    ],
    { cwd: project, stdio: "inherit" },
  );
  if (status !== 0) throw new Error("The app could not be built.");

  const updatesFolder = join(project, ".cache/backend/updates");
  const { id } = publishUpdate({
    updatesFolder,
    exportFolder,
    runtimeVersion: expo.runtimeVersion,
    group: values.group,
  });
  console.log(`\nPublished ${id}. Phones accept it if they ship ${certificateFile(updatesFolder)}.`);
};

try {
  main();
} catch (err) {
  console.error(err instanceof Error ? err.message : err);
  process.exitCode = 1;
} finally {
  rmSync(exportFolder, { recursive: true, force: true });
}
