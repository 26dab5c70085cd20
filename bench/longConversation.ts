/** Measures the time and memory for each message while a conversation grows long. See README.md. */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium, type CDPSession, type Page } from "playwright-core";
import { startBackend } from "../backend/main";
import { flags } from "../e2e/phones";
import { openConversation, untilShown } from "../e2e/roads/messages";
import { signUpScriptedUser } from "../e2e/scriptedUser";
import { button, enterAsGuest } from "../e2e/steps";
import { findChromium } from "../scripts/chromium";
import { findFreePort } from "../scripts/ports";
import { buildForBrowser, project } from "./buildForBrowser";
import { roundsWanted, run } from "./measuring";

const HUNDRED = 100;

/** Signs up a friend of the phone's user. Returns a function by which the friend sends a message. */
const startFriend = async (port: number, phoneUser: string) => {
  const { userId, ask, befriend } = await signUpScriptedUser(port);
  await ask(
    `mutation { updateUserProfileEditableByUserId(input: {userId: ${userId}, patch: {displayName: "Ben"}}) { clientMutationId } }`,
  );
  const id = await befriend(phoneUser);
  // `text` becomes part of the query as it is, so it must not contain quotes, backslashes or line
  // breaks.
  return (text: string) =>
    ask(
      `mutation { currentUserSendFriendMsg(input: {pAboutUserId: ${id}, pFreeFormMsg: "${text}"}) { clientMutationId } }`,
    );
};

/**
 * The pause gives the message time to arrive, as the page could otherwise report that it is idle
 * before it has begun to work on it.
 */
const untilIdle = async (page: Page) => {
  await page.waitForTimeout(20);
  await page.evaluate(() => new Promise((resolve) => requestIdleCallback(resolve)));
};

/** Returns how many seconds the phone has worked since its start, and its used memory in MB. */
const look = async (page: Page, session: CDPSession) => {
  // Without this, the memory would include garbage that just has not been collected yet.
  await page.requestGC();
  const { metrics } = await session.send("Performance.getMetrics");
  // Throws if there is no such metric, so `Performance.enable` has to be sent before the first
  // look.
  const get = (wanted: string) => metrics.find(({ name }) => name === wanted)!.value;
  return { worked: get("TaskDuration"), heap: get("JSHeapUsedSize") / 1024 ** 2 };
};

const main = async () => {
  const work = mkdtempSync(join(tmpdir(), "plio-conversation-"));
  const port = await findFreePort();
  const folder = buildForBrowser(project, join(work, "build"));
  const backend = await startBackend({ port, appSource: { folder }, dataFolder: join(work, "data") });
  const browser = await chromium.launch({ executablePath: findChromium(), args: flags });
  const context = await browser.newContext({ viewport: { width: 375, height: 667 }, hasTouch: true });
  const page = await context.newPage();
  await page.goto(`http://a.phones.localhost:${port}/`, { waitUntil: "commit" });
  const phone = page.mainFrame();
  await enterAsGuest(phone, "Ada");
  const write = await startFriend(port, "Ada");
  // Sent before the conversation is opened, so that it is not empty then.
  await write("Hello");
  await openConversation(phone, "Ben");

  const session = await context.newCDPSession(page);
  // Counts only the time in which the page's thread really runs, however busy the machine is.
  await session.send("Performance.enable", { timeDomain: "threadTicks" });
  const table: Record<string, object> = {};
  // The rows "opened" and "left" come without a time, since no messages are counted for them.
  const show = (row: string, { heap }: { heap: number }, msPerMsg?: number) => {
    table[row] = { "heap MB": heap.toFixed(1), "ms for a message": msPerMsg?.toFixed(1) ?? "" };
  };

  let before = await look(page, session);
  show("opened", before);
  // The usual 10 rounds look after 100, 200 and so on up to 1000 messages; the argument 3 stops at
  // 300. The inner loop continues the numbers: with `sent` at 200 it writes the messages 101 to
  // 200.
  for (let sent = HUNDRED; sent <= 100 * roundsWanted(10); sent += HUNDRED) {
    for (let number = sent - HUNDRED + 1; number <= sent; number++) {
      await write(`Message ${number}`);
      await untilIdle(page);
    }
    // The last message must be on the screen before the look, or part of its work would count for
    // the next hundred.
    await untilShown(phone, `Message ${sent}`);
    const after = await look(page, session);
    // `worked` is a running total in seconds, so the difference is what this hundred took: from
    // 2.0 to 2.5 seconds gives 5.0 ms for a message.
    show(`${sent} messages`, after, ((after.worked - before.worked) * 1000) / HUNDRED);
    before = after;
  }
  // Leaves the conversation and gives the app three seconds to let go of it. Compared with
  // "opened", the last row shows how much memory is still held.
  await button(phone, "Back").click();
  await page.waitForTimeout(3000);
  show("left", await look(page, session));
  console.table(table);

  await browser.close();
  await backend.close();
  rmSync(work, { recursive: true, force: true });
};

void run(main);
