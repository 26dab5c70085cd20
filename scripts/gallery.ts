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
import { startComponentPages } from "./componentPages";

const project = dirname(__dirname);
const target = join(project, ".cache/gallery");
const sizes = [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
];

const main = async () => {
  const all = readdirSync(join(project, "app/devTools/gallery")).map((file) => basename(file, ".tsx"));
  const families = process.argv.length > 2 ? process.argv.slice(2) : all;
  mkdirSync(target, { recursive: true });
  const pages = await startComponentPages();
  try {
    for (const family of families)
      for (const viewport of sizes) {
        const tab = await pages.open("app/devTools/galleryPage", `family=${family}`, {
          viewport,
          deviceScaleFactor: 2,
        });
        await tab.waitForLoadState("networkidle");
        await tab.waitForFunction(() => [...document.images].every(({ complete }) => complete));
        // What stood in for the pictures fades out.
        await tab.waitForTimeout(600);
        const path = join(target, `${family}-${viewport.width}.png`);
        await tab.screenshot({ path, fullPage: true, timeout: 120_000 });
        console.log(path);
        await tab.close();
      }
  } finally {
    await pages.close();
  }
};

void main();
