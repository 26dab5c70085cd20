/**
 * Runs a TypeScript file of the project. Installs the packages first if they are missing or out of date. This file uses
 * only Node.js itself, because a fresh clone has no packages.
 *
 *   node scripts/withPackages.mjs scripts/start.ts [arguments]
 */
import { spawn, spawnSync } from "node:child_process";
import { existsSync, readFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { fileURLToPath } from "node:url";

const project = dirname(dirname(fileURLToPath(import.meta.url)));
const [file, ...rest] = process.argv.slice(2);

const [major, minor] = process.versions.node.split(".").map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Plio needs Node.js 20.19 or newer; this is ${process.version}.`);
  process.exit(1);
}

const readPackages = (lockFile) => JSON.parse(readFileSync(join(project, lockFile), "utf8")).packages;

/** After an installation, npm writes the list of installed packages into `node_modules/.package-lock.json`. */
const isInstalled = () => {
  try {
    const installed = readPackages("node_modules/.package-lock.json");
    return Object.entries(readPackages("package-lock.json")).every(
      ([path, { version, optional }]) =>
        path === "" || optional || (installed[path]?.version === version && existsSync(join(project, path))),
    );
  } catch {
    return false;
  }
};

if (!isInstalled()) {
  console.log("Installing packages; this takes a minute or two …");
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
}

const child = spawn(process.execPath, ["--import", "tsx", join(project, file), ...rest], {
  cwd: project,
  stdio: "inherit",
  env: { ...process.env, EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" },
});
// Lets the child end by itself. After Ctrl-C in a terminal it gets the signal twice, which does no harm.
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) process.on(signal, () => child.kill(signal));
// A signal to npm ends only the shell between npm and this process. So this watches whether its parent has changed.
const { ppid } = process;
if (process.env.npm_lifecycle_event)
  setInterval(() => process.ppid !== ppid && child.kill("SIGTERM"), 500).unref();
child.on("exit", (code, signal) => process.exit(code ?? (signal ? 1 : 0)));
