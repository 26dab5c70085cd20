/** Measures how long the app takes to start, compared with an empty app made of the same packages. See README.md. */
import {
  cpSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  rmSync,
  statSync,
  symlinkSync,
  writeFileSync,
} from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium } from "playwright-core";
import { startBackend } from "../backend/main";
import { findChromium } from "../scripts/chromium";
import { findFreePort } from "../scripts/ports";
import { buildForBrowser, project } from "./buildForBrowser";
import { measureInTurns, roundsWanted, run, summarize } from "./measuring";

const emptyApp = `
import { AppRegistry, Text } from "react-native";
AppRegistry.registerComponent("Empty", () => () => <Text>Empty</Text>);
AppRegistry.runApplication("Empty", { rootTag: document.getElementById("root") });
`;

/**
 * Copies the project's Babel and Metro configurations and links its packages, so that the empty
 * app goes through the same build set-up as Plio. The parent of `folder` must exist and `folder`
 * itself must not, or `mkdirSync` throws.
 */
const makeEmptyApp = (folder: string) => {
  mkdirSync(folder);
  for (const name of ["babel.config.js", "metro.config.js"]) cpSync(join(project, name), join(folder, name));
  // Windows lets an ordinary user make a junction, while a symbolic link may need special rights.
  // On other systems Node ignores this argument.
  symlinkSync(join(project, "node_modules"), join(folder, "node_modules"), "junction");
  writeFileSync(join(folder, "package.json"), JSON.stringify({ name: "empty", main: "index.jsx" }));
  writeFileSync(
    join(folder, "app.json"),
    JSON.stringify({ expo: { name: "Empty", slug: "empty", web: { bundler: "metro", output: "single" } } }),
  );
  writeFileSync(join(folder, "index.jsx"), emptyApp);
  return folder;
};

/**
 * Adds up the uncompressed sizes of the scripts, those in subfolders included, in units of 1024
 * bytes: 300,000 bytes give 293.
 */
const scriptSize = (folder: string) => {
  const scripts = readdirSync(folder, { recursive: true, encoding: "utf8" }).filter((name) =>
    name.endsWith(".js"),
  );
  return Math.round(scripts.reduce((total, name) => total + statSync(join(folder, name)).size, 0) / 1024);
};

/** Runs in the page, to check at every frame. Playwright could not check as often. */
const watchFor = (selector: string) => `
  window.pressableAt = 0;
  const look = () => {
    const found = document.querySelector("${selector}");
    const { x, y, width, height } = found?.getBoundingClientRect() ?? {};
    if (width && found.contains(document.elementFromPoint(x + width / 2, y + height / 2)))
      pressableAt = performance.now();
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
`;

const main = async () => {
  const work = mkdtempSync(join(tmpdir(), "plio-start-"));
  const folders = {
    "empty app": buildForBrowser(makeEmptyApp(join(work, "empty")), join(work, "empty-build")),
    Plio: buildForBrowser(project, join(work, "plio-build")),
  };
  const browser = await chromium.launch({
    executablePath: findChromium(),
    // Otherwise Chromium parses the whole script again at the first error, which it does only for an observed page.
    args: ["--js-flags=--no-enable-lazy-source-positions"],
  });

  /** Measures in a new profile until the first element that matches `selector` can be pressed. */
  const prepare = async (folder: string, selector: string) => {
    // The first backend already listens when the second port is looked for, so the two ports
    // differ, and with them the data folders named after them.
    const port = await findFreePort();
    await startBackend({ port, appSource: { folder }, dataFolder: join(work, `${port}`) });
    return async () => {
      // A new context starts without the cache and storage of earlier rounds, so each round loads
      // the app as on a first visit.
      const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
      const page = await context.newPage();
      // Has to come before `goto`, so that the watcher is in place before the page's own scripts
      // run.
      await page.addInitScript({ content: watchFor(selector) });
      await page.goto(`http://a.phones.localhost:${port}/`);
      // `pressableAt` is 0, which counts as not yet, until the watcher sets it. The result is the
      // time that the page noted, counted from the start of its navigation: an element found at
      // 412 ms gives 412, even if Playwright notices it at 430.
      const time = await page.waitForFunction<number>("pressableAt").then((found) => found.jsonValue());
      await context.close();
      return time;
    };
  };
  const times = await measureInTurns(roundsWanted(15), {
    "empty app": await prepare(folders["empty app"], "#root [dir=auto]"),
    Plio: await prepare(folders.Plio, "[role=button]"),
  });

  console.table({
    "empty app": { ...summarize(times["empty app"]), "script kB": scriptSize(folders["empty app"]) },
    Plio: { ...summarize(times.Plio), "script kB": scriptSize(folders.Plio) },
  });
  await browser.close();
  rmSync(work, { recursive: true, force: true });
};

// `run` exits the process when `main` settles, so the backends that still listen do not keep it
// alive.
void run(main);
