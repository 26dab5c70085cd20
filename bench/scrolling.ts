/** Measures how smoothly the app scrolls, compared with a list of plain views. See README.md. */
import type { Page } from "playwright-core";
import { startComponentPages } from "../scripts/componentPages";
import { run, summarize } from "./measuring";

const LENGTH = 1000 * 64;
const FRIENDS_LENGTH = 500 * 68;
/** Negative, because a conversation starts at its end and scrolls up. */
const MESSAGES_LENGTH = -1000 * 64;
const GAMES_LENGTH = 100 * 170;
const SCREEN = { width: 375, height: 812 };
const CENTER = { x: SCREEN.width / 2, y: SCREEN.height / 2 };

/** Returns the milliseconds between the frames that the page draws during `happens`. */
const framesDuring = async (page: Page, happens: () => Promise<unknown>) => {
  await page.requestGC();
  await page.evaluate("takeDrawingTimes()");
  await happens();
  const drawnAt = (await page.evaluate("takeDrawingTimes()")) as number[];
  return drawnAt.slice(1).map((time, index) => time - drawnAt[index]!);
};

const untilAtRest = (page: Page) => page.waitForTimeout(700);

/** Scrolls the list fast over this length. */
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
  // At sixty frames a second, people notice two missing ones in a row.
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
