/*
 * Looks for an installed Chromium or Chrome and returns its path, for tests that drive a browser.
 * If none is there, it may try an installation and look again, and it throws when that does not
 * help either.
 */
import { spawnSync } from "node:child_process";
import { existsSync } from "node:fs";
import { delimiter, join } from "node:path";

const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome"];
const macApps = ["Google Chrome.app/Contents/MacOS/Google Chrome", "Chromium.app/Contents/MacOS/Chromium"];

const find = () => {
  const onPath = (process.env.PATH ?? "")
    .split(delimiter)
    .flatMap((folder: string) => names.map((n) => join(folder, n)));
  const installed = macApps.map((app) => join("/Applications", app));
  // The order is the priority: `CHROMIUM` wins over the PATH, and the PATH over the macOS apps. A
  // path that does not exist is passed over.
  return [process.env.CHROMIUM ?? "", ...onPath, ...installed].find((file) => file && existsSync(file));
};

/** Finds the browser for the tests. On Debian, root gets it installed if it is missing. */
export const findChromium = (): string => {
  const here = find();
  if (here) return here;
  // `getuid` does not exist on Windows, hence the optional call.
  if (process.getuid?.() === 0 && existsSync("/usr/bin/apt-get")) {
    console.log("Installing Chromium for the browser tests …");
    const options = { stdio: ["ignore", "ignore", "inherit"] as ["ignore", "ignore", "inherit"] };
    spawnSync("apt-get", ["update", "-qq"], options);
    spawnSync("apt-get", ["install", "-y", "-qq", "chromium"], options);
    // `spawnSync` does not throw when a command fails, so this second search decides whether the
    // installation worked.
    const installed = find();
    if (installed) return installed;
  }
  throw new Error(
    "The browser tests need Chromium. Install it (Debian, Ubuntu: sudo apt-get install chromium) or name one: CHROMIUM=/path/to/chromium npm test",
  );
};
