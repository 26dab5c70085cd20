/** Measures the time from a touch in a game to the other phones, compared with the bare socket. See README.md. */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium, type CDPSession, type Frame, type Page } from "playwright-core";
import { startBackend } from "../backend/main";
import { gatherInRoom } from "../e2e/gatherInRoom";
import { flags } from "../e2e/phones";
import { enterAsGuest } from "../e2e/steps";
import { findChromium } from "../scripts/chromium";
import { findFreePort } from "../scripts/ports";
import { buildForBrowser, project } from "./buildForBrowser";
import { median, roundsWanted, run } from "./measuring";

const PLAYERS = ["Ada", "Ben", "Cleo", "Dan"];
const SNAIL_DERBY = 5;
/**
 * Milliseconds for a move to reach the other phones and be drawn there. A move that is not drawn
 * by then is left out of the times.
 */
const BETWEEN_MOVES = 250;

/** Runs in every frame of a phone's page. Times are of the machine's clock, so that phones can be compared. */
const watch = () => {
  const now = () => performance.timeOrigin + performance.now();
  // Callbacks for an animation frame run before the browser paints. A message posted from there
  // comes back as a task of its own, which normally runs after the painting.
  const afterDrawing = (tell: (time: number) => void) =>
    requestAnimationFrame(() => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => tell(now());
      port2.postMessage(null);
    });

  /** Milliseconds from sending a move over the room's socket until the socket receives a state that contains it. */
  const roundTrips: number[] = [];
  /** The same until the phone has drawn its next frame. */
  const drawnRoundTrips: number[] = [];
  // Follows one move at a time; a newer one replaces a move that is still unanswered. The patterns
  // contain backslashes because the move and the state are JSON inside a JSON string. A move with
  // `number` 12 is answered by the first message with `heard` 12.
  const watchLine = (line: WebSocket) => {
    let sent: { number: string; at: number } | undefined;
    const send = line.send.bind(line);
    line.send = (text) => {
      const [, number] = /\\"MOVE\\".*?\\"number\\":(\d+)/.exec(String(text)) ?? [];
      // Noted before the real `send`, so that the time for sending counts too.
      if (number) sent = { number, at: now() };
      send(text);
    };
    line.addEventListener("message", ({ data }) => {
      // The comma at the end keeps move 12 from matching a state that has heard 120.
      if (!sent || !String(data).includes(`\\"heard\\":${sent.number},`)) return;
      // Kept in a constant, since `sent` is already cleared when the callback for the drawn frame
      // runs.
      const { at } = sent;
      roundTrips.push(now() - at);
      afterDrawing((drawn) => drawnRoundTrips.push(drawn - at));
      sent = undefined;
    });
  };
  // A proxy leaves the constants and prototype of `WebSocket` as they are for the app. Only the
  // sockets of rooms are watched.
  window.WebSocket = new Proxy(WebSocket, {
    construct: (Plain, [url, protocols]: [string, string[]?]) => {
      const opened = new Plain(url, protocols);
      if (url.includes("//rooms.")) watchLine(opened);
      return opened;
    },
  });

  type Moved = { id: number; side: number; heard: number; drawn?: number };
  const touches: number[] = [];
  const moves: Moved[] = [];
  const sides = new Map<number, number>();
  // In the capture phase the window hears of the touch before the elements below it do, so the
  // work of their listeners is part of the time.
  addEventListener("pointermove", () => touches.push(now()), { capture: true });
  addEventListener("message", ({ data }) => {
    if (typeof data !== "string" || !data.startsWith("[")) return;
    const heard = now();
    const [{ state }] = JSON.parse(data);
    for (const { id, pull } of state?.snails ?? []) {
      const side = Math.sign(pull.x);
      // A snail counts only when it changes sides. Without a sideways pull its last side is kept,
      // so the sides 1, 0, 1 are one move, and 1, 0, -1 are two.
      if (!side || sides.get(id) === side) continue;
      sides.set(id, side);
      const moved: Moved = { id, side, heard };
      moves.push(moved);
      // Fills in the object that is already in `moves`; until then `drawn` is undefined.
      afterDrawing((drawn) => (moved.drawn = drawn));
    }
  });

  // `splice(0)` empties a list and returns what it held, so each call gives only what is new since
  // the last one.
  const watched = {
    takeTouches: () => touches.splice(0),
    takeMoves: () => moves.splice(0),
    takeRoundTrips: () => roundTrips.splice(0),
    takeDrawnRoundTrips: () => drawnRoundTrips.splice(0),
  };
  // On the window they can be called by name through `evaluate`. The returned object only serves
  // the type `Watched`.
  Object.assign(window, watched);
  return watched;
};
type Watched = ReturnType<typeof watch>;
type Phone = { id: number; app: Frame; game: Frame; touch: CDPSession; middle: { x: number; y: number } };

const openApp = async (page: Page, port: number) => {
  // The function goes to the page as text, so it can use nothing from this module. It has to be
  // there before `goto`, or the app could open a socket that is not watched.
  await page.addInitScript(`{ const __name = (it) => it; (${watch})(); }`);
  await page.goto(`http://a.phones.localhost:${port}/`, { waitUntil: "commit" });
  return page.mainFrame();
};

const findGame = async (app: Frame) => {
  await app.locator("iframe").waitFor();
  const handle = await app.locator("iframe").elementHandle();
  const game = await handle!.contentFrame();
  // The comparison is true for a list of any length. What matters is that the watcher answers in
  // this frame; the call also empties its list of moves.
  await game!.waitForFunction("takeMoves().length >= 0");
  const { x, y, width, height } = (await handle!.boundingBox())!;
  return { game: game!, middle: { x: x + width / 2, y: y + height / 2 } };
};

/**
 * Touches are sent to the page and not to the frame, so `middle` is in the page's coordinates.
 * With a middle of 187.5, side -1 touches at 127.5, side 1 at 247.5 and side 0 in the middle.
 */
const steer = ({ touch, middle: { x, y } }: Phone, type: "touchStart" | "touchMove", side: number) =>
  touch.send("Input.dispatchTouchEvent", { type, touchPoints: [{ x: x + side * 60, y }] });

/**
 * In milliseconds. `move` adds to these lists, `main` empties them after the trial move, and
 * `showTimes` reads them.
 */
const times = {
  line: [] as number[],
  drawnLine: [] as number[],
  heard: [] as number[],
  drawn: [] as number[],
};

/** All players steer to the other side at once. Collects the times that each move takes to the other phones. */
const move = async (phones: Phone[], side: number) => {
  await Promise.all(phones.map((phone) => steer(phone, "touchMove", side)));
  await phones[0]!.app.waitForTimeout(BETWEEN_MOVES);
  const take = <Name extends keyof Watched>(frame: Frame, name: Name) =>
    frame.evaluate(`${String(name)}()`) as Promise<Awaited<ReturnType<Watched[Name]>>>;
  // The app's frame has the socket, the game's frame the touches and the snails. Everything is
  // taken after each move, so that nothing is left over for the next one.
  const seen = await Promise.all(
    phones.map(async ({ id, app, game }) => ({
      id,
      touchedAt: (await take(game, "takeTouches"))[0],
      moves: await take(game, "takeMoves"),
      roundTrips: await take(app, "takeRoundTrips"),
      drawnRoundTrips: await take(app, "takeDrawnRoundTrips"),
    })),
  );
  for (const { id, touchedAt, roundTrips, drawnRoundTrips } of seen) {
    times.line.push(...roundTrips);
    times.drawnLine.push(...drawnRoundTrips);
    // Looks for the player's move on each phone but their own: four players give up to 12 ways for
    // each round.
    for (const { id: other, moves } of seen) {
      const moved = moves.find((candidate) => candidate.id === id && candidate.side === side);
      if (other === id || !touchedAt || !moved?.drawn) continue;
      times.heard.push(moved.heard - touchedAt);
      times.drawn.push(moved.drawn - touchedAt);
    }
  }
};

const showTimes = () => {
  const [line, drawnLine, heard, drawn] = [times.line, times.drawnLine, times.heard, times.drawn].map(median);
  // With 8 ms for the bare line and 20 ms for a touch, the last column shows 2.50.
  const compare = (bare: number, game: number) => ({
    "bare line ms": bare.toFixed(1),
    "a touch ms": game.toFixed(1),
    "times as long": (game / bare).toFixed(2),
  });
  console.table({
    "until the other page has it": compare(line!, heard!),
    "until it is on the other screen": compare(drawnLine!, drawn!),
  });
  console.log(`${times.line.length} round trips of the line, ${times.heard.length} ways to another phone`);
};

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
  // `ids[index]` is paired with `pages[index]` below, so the ids must come in the order of
  // `PLAYERS`.
  const ids = await gatherInRoom(port, apps, SNAIL_DERBY);
  const phones = await Promise.all(
    pages.map(async (page, index): Promise<Phone> => ({
      id: ids[index]!,
      app: page.mainFrame(),
      touch: await page.context().newCDPSession(page),
      ...(await findGame(page.mainFrame())),
    })),
  );

  // A finger has to be down before it can move.
  await Promise.all(phones.map((phone) => steer(phone, "touchStart", 0)));
  // A trial move, whose times are thrown away. It also leaves all players on side 1, so that round
  // 0, which goes to side -1, is a change that the watcher notes.
  await move(phones, 1);
  for (const list of Object.values(times)) list.length = 0;
  for (let round = 0; round < roundsWanted(60); round++) await move(phones, round % 2 ? 1 : -1);
  showTimes();
  await browser.close();
  await backend.close();
  rmSync(work, { recursive: true, force: true });
};

void run(main);
