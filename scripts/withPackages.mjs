/**
 * Runs a TypeScript file of the project, after installing the packages when they are missing or out of date.
 * Plain Node.js only: nothing else is there on a fresh clone.
 *
 *   node scripts/withPackages.mjs scripts/start.ts [arguments]
 */
import { spawn, spawnSync } from "node:child_process";
import { createHash } from "node:crypto";
import { existsSync, readFileSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";

const project = dirname(dirname(fileURLToPath(import.meta.url)));
const [file, ...rest] = process.argv.slice(2);

const [major] = process.versions.node.split(".").map(Number);
if (major < 20) {
  console.error(`Plio needs Node.js 20 or newer; this is ${process.version}.`);
  process.exit(1);
}

const lock = createHash("sha256")
  .update(readFileSync(join(project, "package-lock.json")))
  .digest("hex");
const mark = join(project, "node_modules", ".installed-lock");

if (!existsSync(mark) || readFileSync(mark, "utf8") !== lock) {
  console.log("Installing packages (a minute or two, only this once) …");
  const npm = process.platform === "win32" ? "npm.cmd" : "npm";
  const install = spawnSync(npm, ["ci", "--no-audit", "--no-fund", "--loglevel=error"], {
    cwd: project,
    stdio: "inherit",
    shell: process.platform === "win32",
  });
  if (install.status !== 0) {
    console.error("The packages could not be installed. Is there a connection to the npm registry?");
    process.exit(1);
  }
  writeFileSync(mark, lock);
}

const child = spawn(process.execPath, ["--import", "tsx", join(project, file), ...rest], {
  cwd: project,
  stdio: "inherit",
  env: { ...process.env, EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" },
});
// The child gets Ctrl-C from the terminal itself and ends in its own order; a plain kill is passed on.
process.on("SIGINT", () => {});
process.on("SIGTERM", () => child.kill("SIGTERM"));
child.on("exit", (code, signal) => process.exit(code ?? (signal ? 1 : 0)));
