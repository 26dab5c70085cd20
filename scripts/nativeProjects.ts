/** Generates the native projects in a folder of their own, and checks their permissions and native modules. */
import { spawnSync } from "node:child_process";
import { cpSync, existsSync, mkdirSync, rmSync, symlinkSync } from "node:fs";
import { dirname, join } from "node:path";

const project = dirname(__dirname);
const target = process.argv[2] ?? join(project, ".cache/native");

const runOrEnd = (command: string[], cwd: string) => {
  const [file = "", ...rest] = command;
  const { status } = spawnSync(file, rest, { cwd, stdio: "inherit" });
  if (status !== 0) process.exit(1);
};

rmSync(target, { recursive: true, force: true });
mkdirSync(target, { recursive: true });
for (const name of [
  "app.json",
  "package.json",
  "babel.config.js",
  "metro.config.js",
  "index.ts",
  "assets",
  "modules",
  "scripts",
])
  if (existsSync(join(project, name))) cpSync(join(project, name), join(target, name), { recursive: true });
symlinkSync(join(project, "node_modules"), join(target, "node_modules"), "junction");

runOrEnd([process.execPath, join(project, "node_modules/expo/bin/cli"), "prebuild", "--no-install"], target);
runOrEnd(
  [process.execPath, "--import", "tsx", join(project, "scripts/nativePermissions.ts"), target],
  project,
);

/** The app's own native modules, which the builds have to include. */
const ownModules = {
  android: [
    "app.plio.core.AndroidCallKeepModule",
    "app.plio.core.AudioModeModule",
    "app.plio.core.PackageInfoModule",
    "app.plio.core.PlioUtilsModule",
  ],
  apple: ["AudioModeModule", "CallPushesModule", "CallPushesSubscriber", "PlioUtilsModule"],
};

for (const [platform, names] of Object.entries(ownModules)) {
  const autolinking = join(project, "node_modules/expo-modules-autolinking/bin/expo-modules-autolinking.js");
  const { stdout } = spawnSync(process.execPath, [autolinking, "resolve", "--platform", platform, "--json"], {
    cwd: target,
    encoding: "utf8",
  });
  const missing = names.filter((name) => !stdout.includes(`"${name}"`));
  for (const name of missing) console.error(`Missing for ${platform}: the module ${name}`);
  if (missing.length) process.exitCode = 1;
}
