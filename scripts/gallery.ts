/**
 * Takes a screenshot of each story of the component catalogue, for a usual and for a small phone:
 *
 *   npx tsx scripts/gallery.ts              every story
 *   npx tsx scripts/gallery.ts CoreAlert    those with this word in their file or name
 *
 * The pictures are in .cache/gallery.
 */
import { mkdirSync } from "node:fs";
import { basename, dirname, join } from "node:path";
import type { Page } from "playwright-core";
import { startComponentPages } from "./componentPages";

const target = join(dirname(__dirname), ".cache/gallery");
const sizes = [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
];

const photograph = async (tab: Page, storyId: string, width: number) => {
  await tab.waitForLoadState("networkidle");
  await tab.waitForFunction(() => [...document.images].every(({ complete }) => complete));
  // The placeholders of pictures fade out.
  await tab.waitForTimeout(600);
  const path = join(target, `${basename(storyId).replace(/\.stories\.\w+#/, "-")}-${width}.png`);
  await tab.screenshot({ path });
  console.log(path);
};

const main = async () => {
  const [word = ""] = process.argv.slice(2);
  mkdirSync(target, { recursive: true });
  const pages = await startComponentPages();
  try {
    for (const viewport of sizes) {
      const tab = await pages.open("scripts/galleryPage", "", { viewport, deviceScaleFactor: 2 });
      const first = await tab.title();
      let storyId = first;
      do {
        if (storyId.includes(word)) await photograph(tab, storyId, viewport.width);
        await tab.getByRole("button", { name: "Next ›" }).click();
        storyId = await tab.title();
      } while (storyId !== first);
      await tab.close();
    }
  } finally {
    await pages.close();
  }
};

void main();
