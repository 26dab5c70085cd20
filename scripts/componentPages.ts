/** Opens pages that show components of the app without the rest of it, with the screen size of a phone. */
import { dirname, join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { chromium, type BrowserContextOptions } from "playwright-core";
import { startBackend } from "../backend/main";
import { startBundler } from "./bundler";
import { findChromium } from "./chromium";
import { findFreePort } from "./ports";

const project = dirname(__dirname);

const pageOf = (entry: string, isRelease: boolean) => `<!doctype html><meta charset="utf-8">
<style>html, body, #root { height: 100%; margin: 0; background: #1B0036 } #root { display: flex }</style>
<div id="root"></div>
<script src="/${entry}.bundle?platform=web&${isRelease ? "dev=false&minify=true" : "dev=true&lazy=true"}" defer></script>`;

const untilAnswers = async (address: string) => {
  while (!(await fetch(address).catch(() => null))) await wait(250);
};

type Screen = Pick<BrowserContextOptions, "viewport" | "deviceScaleFactor" | "hasTouch">;

/** `isRelease` builds them as for a release, without the checks for developers. */
export const startComponentPages = async ({ isRelease = false } = {}) => {
  const port = await findFreePort();
  const bundler = await startBundler({ phonesPort: port });
  // Serves the pictures of avatars, emoji and games.
  const backend = await startBackend({
    port,
    appSource: { metro: bundler.address },
    dataFolder: join(project, ".cache/galleryBackend"),
  });
  await untilAnswers(`${bundler.address}/status`);
  const browser = await chromium.launch({
    executablePath: findChromium(),
    // Otherwise this page, which no server has sent, may not connect to the bundler, and reloads again and again.
    args: ["--disable-features=LocalNetworkAccessChecks"],
  });
  return {
    /** Opens the page of the module `entry`. It is ready once it has an element with the id "ready". */
    open: async (entry: string, query: string, screen: Screen) => {
      const page = await browser.newPage(screen);
      page.on("pageerror", (error) => console.error(query, error));
      page.on("console", (message) => message.type() === "error" && console.error(query, message.text()));
      await page.route("**/components?*", (route) =>
        route.fulfill({ contentType: "text/html", body: pageOf(entry, isRelease) }),
      );
      await page.goto(`http://a.phones.localhost:${port}/components?${query}`, { waitUntil: "commit" });
      // The bundler builds the module only now, which takes long the first time.
      await page.waitForSelector("#ready", { state: "attached", timeout: 180_000 });
      return page;
    },
    close: async () => {
      await browser.close();
      bundler.close();
      await backend.close();
    },
  };
};
