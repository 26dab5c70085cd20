/*
 * Runs the project's Expo export in `folder` as a child process and blocks until it ends; callers
 * get `target` back after success and an error with the command's stderr otherwise.
 */
import { spawnSync } from "node:child_process";
import { dirname, join } from "node:path";

export const project = dirname(__dirname);

/** Builds the app in `folder` as it ships. */
export const buildForBrowser = (folder: string, target: string) => {
  const expo = join(project, "node_modules/expo/bin/cli");
  const { status, stderr } = spawnSync(
    process.execPath,
    [expo, "export", "--platform", "web", "--output-dir", target],
    { cwd: folder, env: { ...process.env, EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" }, encoding: "utf8" },
  );
  if (status !== 0) throw new Error(`The build in ${folder} failed:\n${stderr}`);
  return target;
};
