/** How evenly the app moves under the thumb, beside plain views in the same list. See README.md in this folder. */
import type { Page } from "playwright-core";
import { startComponentPages } from "../scripts/componentPages";
import { run, summarize } from "./measuring";

const LENGTH = 1000 * 64;
const FRIENDS_LENGTH = 500 * 68;
/** A conversation stands on its head: the older messages are above. */
const MESSAGES_LENGTH = -1000 * 64;
/** A hundred rows. */
const GAMES_LENGTH = 100 * 170;
const SCREEN = { width: 375, height: 812 };
const CENTER = { x: SCREEN.width / 2, y: SCREEN.height / 2 };

/** The times between the frames that the page draws while something happens. */
const framesDuring = async (page: Page, happens: () => Promise<unknown>) => {
  await page.requestGC();
  await page.evaluate("takeDrawingTimes()");
  await happens();
  const drawnAt = (await page.evaluate("takeDrawingTimes()")) as number[];
  return drawnAt.slice(1).map((time, index) => time - drawnAt[index]!);
};

const untilAtRest = (page: Page) => page.waitForTimeout(700);

/** A thumb that flings the list from its top to its end, where the faces appear. */
const scroll = async (page: Page, length: number) => {
  const session = await page.context().newCDPSession(page);
  await session.send("Input.synthesizeScrollGesture", {
    ...CENTER,
    yDistance: -length,
    speed: 3000,
    gestureSourceType: "mouse",
  });
  await untilAtRest(page);
};

const openCard = async (page: Page) => {
  await page.mouse.click(CENTER.x, CENTER.y);
  await page.getByText("wants to play").or(page.getByTestId("plainCard")).waitFor();
  await untilAtRest(page);
};

const describe = (frames: number[]) => ({
  frames: frames.length,
  // At sixty a second, whoever looks sees the second one that is missing.
  "late frames": frames.filter((time) => time > 34).length,
  ...summarize(frames),
});

const main = async () => {
  const pages = await startComponentPages({ isRelease: true });
  const table: Record<string, object> = {};
  for (const rows of ["plain", "people"]) {
    const page = await pages.open("bench/scrollingPage", `rows=${rows}`, { viewport: SCREEN });
    table[`${rows}: scrolling`] = describe(await framesDuring(page, () => scroll(page, LENGTH)));
    table[`${rows}: a card opens`] = describe(await framesDuring(page, () => openCard(page)));
    await page.close();
  }
  for (const [rows, length] of [
    ["friends", FRIENDS_LENGTH],
    ["messages", MESSAGES_LENGTH],
    ["games", GAMES_LENGTH],
  ] as const) {
    const page = await pages.open("bench/scrollingPage", `rows=${rows}`, { viewport: SCREEN });
    table[`${rows}: scrolling`] = describe(await framesDuring(page, () => scroll(page, length)));
    await page.close();
  }
  console.table(table);
  await pages.close();
};

void run(main);
