/** How long a touch in a game takes to the other phones, beside the bare line. See README.md in this folder. */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium, type CDPSession, type Frame, type Page } from "playwright-core";
import { startBackend } from "../backend/main";
import { gatherInRoom } from "../e2e/gatherInRoom";
import { flags } from "../e2e/phones";
import { enterAsGuest } from "../e2e/roads/guest";
import { findChromium } from "../scripts/chromium";
import { findFreePort } from "../scripts/ports";
import { buildForBrowser, project } from "./buildForBrowser";
import { median, roundsWanted, run } from "./measuring";

const PLAYERS = ["Ada", "Ben", "Cleo", "Dan"];
const SNAIL_DERBY = 5;
const BETWEEN_MOVES = 250;

/** Runs in every frame of a phone. Times are those of the machine's clock, so that phones can be compared. */
const watch = () => {
  const now = () => performance.timeOrigin + performance.now();
  const afterDrawing = (tell: (time: number) => void) =>
    requestAnimationFrame(() => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => tell(now());
      port2.postMessage(null);
    });

  let line: WebSocket;
  window.WebSocket = new Proxy(WebSocket, {
    construct: (Plain, [url, protocols]: [string, string[]?]) => {
      const opened = new Plain(url, protocols);
      if (url.includes("//rooms.")) line = opened;
      return opened;
    },
  });

  type Moved = { id: number; side: number; heard: number; drawn?: number };
  const touches: number[] = [];
  const moves: Moved[] = [];
  const sides = new Map<number, number>();
  addEventListener("pointermove", () => touches.push(now()), { capture: true });
  addEventListener("message", ({ data }) => {
    if (typeof data !== "string" || !data.startsWith("[")) return;
    const heard = now();
    const [{ state }] = JSON.parse(data);
    for (const { id, pull } of state?.snails ?? []) {
      const side = Math.sign(pull.x);
      if (!side || sides.get(id) === side) continue;
      sides.set(id, side);
      const moved: Moved = { id, side, heard };
      moves.push(moved);
      afterDrawing((drawn) => (moved.drawn = drawn));
    }
  });

  return Object.assign(window, {
    takeTouches: () => touches.splice(0),
    takeMoves: () => moves.splice(0),
    /** A question of the game to the room server and its answer, on the app's own line with nothing around it. */
    ask: () =>
      new Promise((answer) => {
        const hear = ({ data }: MessageEvent) => {
          if (!String(data).includes('\\"table\\"')) return;
          const heard = now();
          line.removeEventListener("message", hear);
          afterDrawing((drawn) => answer({ heard: heard - asked, drawn: drawn - asked }));
        };
        line.addEventListener("message", hear);
        const asked = now();
        line.send(JSON.stringify({ action: "GAME_CLIENT_MESSAGE", data: '[{"type":"SYNC"}]' }));
      }),
  });
};
type Watched = ReturnType<typeof watch>;
type Times = { heard: number; drawn: number };
type Phone = { id: number; app: Frame; game: Frame; touch: CDPSession; middle: { x: number; y: number } };

const openApp = async (page: Page, port: number) => {
  await page.addInitScript(`{ const __name = (it) => it; (${watch})(); }`);
  await page.goto(`http://a.phones.localhost:${port}/`, { waitUntil: "commit" });
  return page.mainFrame();
};

const findGame = async (app: Frame) => {
  await app.locator("iframe").waitFor();
  const handle = await app.locator("iframe").elementHandle();
  const game = await handle!.contentFrame();
  await game!.waitForFunction("takeMoves().length >= 0");
  const { x, y, width, height } = (await handle!.boundingBox())!;
  return { game: game!, middle: { x: x + width / 2, y: y + height / 2 } };
};

const steer = ({ touch, middle: { x, y } }: Phone, type: "touchStart" | "touchMove", side: number) =>
  touch.send("Input.dispatchTouchEvent", { type, touchPoints: [{ x: x + side * 60, y }] });

/** All players steer to the other side at once. Gives the times on their way to each of the others. */
const move = async (phones: Phone[], side: number): Promise<Times[]> => {
  await Promise.all(phones.map((phone) => steer(phone, "touchMove", side)));
  await phones[0]!.app.waitForTimeout(BETWEEN_MOVES);
  const seen = await Promise.all(
    phones.map(async ({ id, game }) => ({
      id,
      touchedAt: ((await game.evaluate("takeTouches()")) as number[])[0],
      moves: (await game.evaluate("takeMoves()")) as ReturnType<Watched["takeMoves"]>,
    })),
  );
  return seen.flatMap(({ id, touchedAt }) =>
    seen.flatMap(({ id: other, moves }) => {
      const moved = moves.find((candidate) => candidate.id === id && candidate.side === side);
      return other !== id && touchedAt && moved?.drawn
        ? [{ heard: moved.heard - touchedAt, drawn: moved.drawn - touchedAt }]
        : [];
    }),
  );
};

const ask = (phones: Phone[]) =>
  Promise.all(phones.map(({ app }) => app.evaluate("ask()") as Promise<Times>));

const summarize = (times: Times[]) => ({
  "there after ms": median(times.map(({ heard }) => heard)).toFixed(2),
  "on the screen after ms": median(times.map(({ drawn }) => drawn)).toFixed(2),
  measured: times.length,
});

const main = async () => {
  const work = mkdtempSync(join(tmpdir(), "plio-moves-"));
  const port = await findFreePort();
  const folder = buildForBrowser(project, join(work, "build"));
  const backend = await startBackend({ port, appSource: { folder }, dataFolder: join(work, "data") });
  const browser = await chromium.launch({ executablePath: findChromium(), args: flags });

  const pages: Page[] = [];
  const apps: Record<string, Frame> = {};
  for (const name of PLAYERS) {
    const context = await browser.newContext({ viewport: { width: 375, height: 667 }, hasTouch: true });
    const page = await context.newPage();
    pages.push(page);
    apps[name] = await openApp(page, port);
    await enterAsGuest(apps[name], name);
  }
  const ids = await gatherInRoom(port, apps, SNAIL_DERBY);
  const phones = await Promise.all(
    pages.map(async (page, index): Promise<Phone> => ({
      id: ids[index]!,
      app: page.mainFrame(),
      touch: await page.context().newCDPSession(page),
      ...(await findGame(page.mainFrame())),
    })),
  );

  const times = { "bare line": [] as Times[], "a move": [] as Times[] };
  await Promise.all(phones.map((phone) => steer(phone, "touchStart", 0)));
  await move(phones, 1);
  for (let round = 0; round < roundsWanted(60); round++) {
    times["bare line"].push(...(await ask(phones)));
    times["a move"].push(...(await move(phones, round % 2 ? 1 : -1)));
  }
  console.table({ "bare line": summarize(times["bare line"]), "a move": summarize(times["a move"]) });
  await browser.close();
  await backend.close();
  rmSync(work, { recursive: true, force: true });
};

void run(main);
