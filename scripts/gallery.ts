/**
 * Photographs the components of the app in their variants, at the two widths of phones that count:
 *
 *   npx tsx scripts/gallery.ts            every family in app/devTools/gallery
 *   npx tsx scripts/gallery.ts base       one of them
 *
 * The pictures lie in .cache/gallery.
 */
import { mkdirSync, readdirSync } from "node:fs";
import { basename, dirname, join } from "node:path";
import { chromium } from "playwright-core";
import { startBackend } from "../backend/main";
import { startBundler } from "./bundler";
import { findChromium } from "./chromium";
import { findFreePort } from "./ports";

const project = dirname(__dirname);
const target = join(project, ".cache/gallery");
const sizes = [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
];

const page = `<!doctype html><meta charset="utf-8">
<style>html, body { margin: 0; background: #1B0036 } #root { display: flex }</style>
<div id="root"></div>
<script src="/app/devTools/galleryPage.bundle?platform=web&dev=true&lazy=true&transform.engine=hermes-web" defer></script>`;

const untilAnswers = async (address: string) => {
  while (!(await fetch(address).catch(() => null))) await new Promise((resolve) => setTimeout(resolve, 250));
};

const main = async () => {
  const all = readdirSync(join(project, "app/devTools/gallery")).map((file) => basename(file, ".tsx"));
  const families = process.argv.length > 2 ? process.argv.slice(2) : all;
  mkdirSync(target, { recursive: true });
  const port = await findFreePort();
  const bundler = await startBundler({ phonesPort: port });
  // Avatars, emoji and games get their pictures from it.
  const backend = await startBackend({
    port,
    appSource: { metro: bundler.address },
    dataFolder: join(project, ".cache/galleryBackend"),
  });
  const browser = await chromium.launch({
    executablePath: findChromium(),
    // The page is ours and lies nowhere; without this it may not talk to the bundler, and loads again and again.
    args: ["--disable-features=LocalNetworkAccessChecks"],
  });
  try {
    await untilAnswers(`${bundler.address}/status`);
    for (const family of families)
      for (const viewport of sizes) {
        const tab = await browser.newPage({ viewport, deviceScaleFactor: 2 });
        const troubles: string[] = [];
        tab.on("pageerror", (error) => troubles.push(String(error)));
        tab.on("console", (message) => message.type() === "error" && troubles.push(message.text()));
        await tab.route("**/gallery?*", (route) => route.fulfill({ contentType: "text/html", body: page }));
        await tab.goto(`http://a.phones.localhost:${port}/gallery?family=${family}`);
        await tab.waitForSelector("#ready", { state: "attached", timeout: 120_000 }).catch(() => undefined);
        await tab.waitForLoadState("networkidle");
        await tab.waitForFunction(() => [...document.images].every(({ complete }) => complete));
        // What stood in for the pictures fades out.
        await tab.waitForTimeout(600);
        const path = join(target, `${family}-${viewport.width}.png`);
        await tab.screenshot({ path, fullPage: true });
        console.log(path, ...new Set(troubles));
        await tab.close();
      }
  } finally {
    await browser.close();
    bundler.close();
    await backend.close();
  }
};

void main();
