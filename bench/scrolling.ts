/** How evenly the app moves under the thumb, beside plain views in the same list. See README.md in this folder. */
import type { Page } from "playwright-core";
import { startComponentPages } from "../scripts/componentPages";

const rounds = Number(process.argv[2] ?? 5);
const ROWS = 1000;
const ROW_HEIGHT = 64;
const SCREEN = { width: 375, height: 812 };

/** The times between the frames that the page gets while something happens. */
const framesDuring = async (page: Page, happens: () => Promise<unknown>): Promise<number[]> => {
  await page.evaluate("takeDrawingTimes()");
  await happens();
  const times = (await page.evaluate("takeDrawingTimes()")) as number[];
  return times.slice(1).map((time, index) => time - times[index]!);
};

/** A thumb that flings the list from its top to its end. */
const scroll = async (page: Page) => {
  const session = await page.context().newCDPSession(page);
  await session.send("Input.synthesizeScrollGesture", {
    x: SCREEN.width / 2,
    y: SCREEN.height / 2,
    yDistance: -ROWS * ROW_HEIGHT,
    speed: 6000,
    gestureSourceType: "mouse",
  });
};

const openCard = async (page: Page) => {
  await page.mouse.click(SCREEN.width / 2, SCREEN.height / 2);
  await page.waitForTimeout(600);
};

const main = async () => {
  const pages = await startComponentPages({ isRelease: true });
  const open = async (rows: string) => {
    const page = await pages.open("bench/scrollingPage", `rows=${rows}`, { viewport: SCREEN });
    return page;
  };
  for (const rows of ["plain", "people"]) {
    const page = await open(rows);
    console.time(rows);
    const frames = await framesDuring(page, () => scroll(page));
    console.timeEnd(rows);
    const end = await page.evaluate(() => { const l=[...document.querySelectorAll("div")].find(d=>d.scrollHeight>10000); return [document.querySelector("#ready > div").scrollTop, l?.scrollHeight]});
    await page.screenshot({ path: `/tmp/rev3/${rows}.png` });
    console.log(rows, frames.length, end, frames.toSorted((a,b)=>b-a).slice(0,20).map(Math.round));
    const c = await framesDuring(page, () => openCard(page));
    await page.screenshot({ path: `/tmp/rev3/${rows}-card.png` });
    console.log("card", c.length, c.toSorted((a,b)=>b-a).slice(0,10).map(Math.round));
  }
  await pages.close();
  process.exit(0);
};
main().catch((e) => { console.error(e); process.exit(1); });
