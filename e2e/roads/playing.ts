/*
 * Plays Four in a Row between two friends through a lost line, a crashed game and a second round.
 * `dropOne` clicks into the canvas of the game, and `playToTheEnd` alternates such clicks until a
 * result is shown. After each disturbance `untilPlaying` waits for the loading and reconnecting
 * texts to go before the next disc is dropped.
 */
import type { Frame, Page } from "playwright-core";
import { gatherInRoom } from "../gatherInRoom";
import { holdLines } from "../holdLines";
import type { Road } from "../phones";
import { enterAsGuest } from "../steps";

const FOUR_IN_A_ROW = 1;

const findGame = async (phone: Frame) => {
  const frame = phone.frameLocator("iframe");
  await frame.locator("canvas").waitFor();
  return frame.locator("canvas");
};

const untilPlaying = (phone: Frame) =>
  phone
    .getByText(/^Loading|^Reconnecting/)
    .first()
    .waitFor({ state: "detached" });

/** Drops a disc into this column. It does nothing if it is the other player's turn. */
const dropOne = async (phone: Frame, column: number) => {
  const canvas = await findGame(phone);
  const { width, height } = (await canvas.boundingBox())!;
  // Columns count from 0 to 6, and the click goes to the middle of one. On a canvas 700 wide,
  // column 2 gives 700 * 2.5 / 7 = 250.
  await canvas.click({ position: { x: (width * (column + 0.5)) / 7, y: height / 2 } });
  await phone.page().waitForTimeout(700);
};

const playToTheEnd = async (phones: Frame[]) => {
  const isOver = () =>
    phones[0]!
      .getByText(/^You (won|lost)!$/)
      .first()
      .isVisible();
  // The first phone stacks its discs in column 2 and the second in column 3, so four in a column
  // ends the game. Either phone may be listed first, since a click out of turn does nothing. The
  // limit of 16 drops keeps a stuck game from looping forever.
  for (let turn = 0; turn < 16 && !(await isOver()); turn++) await dropOne(phones[turn % 2]!, 2 + (turn % 2));
  for (const phone of phones)
    await phone
      .getByText(/^You (won|lost)!$/)
      .first()
      .waitFor();
};

const crash = (page: Page, phone: string) =>
  page.getByRole("region", { name: phone }).getByRole("button", { name: "Crash the game" }).click();

export const playing: Road = {
  name: "two friends play a game to its end, through a lost line and a crash, and once more",
  walk: async ({ page, a, b, port }) => {
    const lines = await holdLines(page, /\/\/rooms\./);
    await enterAsGuest(a, "Finn");
    await enterAsGuest(b, "Ben");
    // The keys are the names under which the two guests have just signed up.
    await gatherInRoom(port, { Finn: a, Ben: b }, FOUR_IN_A_ROW);
    // The scripted user has left in the middle of the first round.
    await a.getByText("Restart", { exact: true }).first().click();
    for (const phone of [a, b]) await untilPlaying(phone);
    await dropOne(a, 2);
    await dropOne(b, 3);

    await lines.cut();
    lines.restore();
    for (const phone of [a, b]) await untilPlaying(phone);
    await dropOne(a, 2);

    await crash(page, "First phone");
    await a.getByText("The game was reset by Android 😔 Reloading it.").waitFor();
    await untilPlaying(a);
    await playToTheEnd([a, b]);

    // Ben restarts, and the result has to vanish from the other phone too, which shows that the
    // new round has reached both.
    await b.getByText("Restart", { exact: true }).first().click();
    await a
      .getByText(/^You (won|lost)!$/)
      .first()
      .waitFor({ state: "detached" });
    // Even turns belong to `a` and odd ones to `b`: `a` into 2, `b` into 3, `a` into 3 and so on.
    // These ten discs put no four in line, so the round is still open for the picture.
    for (const [turn, column] of [2, 3, 3, 4, 5, 2, 4, 4, 3, 2].entries())
      await dropOne([a, b][turn % 2]!, column);
    const alerts = (phone: Frame) => phone.getByRole("button", { name: "Dismiss" }).first();
    for (const phone of [a, b]) await alerts(phone).waitFor({ state: "detached" });
    // phones/playing.jpg, which the README shows, is a copy of this picture. Run this road alone to get the same faces.
    await page.locator(".table").screenshot({ path: ".cache/playing.jpg", quality: 80 });
    await playToTheEnd([b, a]);
  },
};
