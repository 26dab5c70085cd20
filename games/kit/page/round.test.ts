/** @jest-environment jsdom */
import { TextDecoder, TextEncoder } from "node:util";
import { cakeTower } from "../../cake-tower/rules";
import { fourInARow, type FourInARow } from "../../four-in-a-row/rules";
import { snailDerby, type SnailDerby } from "../../snail-derby/rules";
import type { ServerMessage } from "../messages";
import { STEP } from "../rules";
import type * as AppModule from "./app";
import type * as RoundModule from "./round";

const [MARA, THEO] = [101, 102];
const players = [MARA, THEO].map((playerId) => ({ playerId, displayName: "", avatarUrl: "", wins: 0 }));
const table = { players, places: [MARA, THEO], me: MARA };

// Every browser has these two, but jsdom does not.
Object.assign(globalThis, { TextDecoder, TextEncoder });

let said: any[];
let round: RoundModule.Round<FourInARow>;
/**
 * The server's count of messages. `tell` raises it first, so messages follow without a gap unless
 * a test raises it, too.
 */
let number = 0;

const post = (data: unknown) =>
  window.dispatchEvent(new MessageEvent("message", { data: JSON.stringify(data) }));
/**
 * A list stands for the server, a bare object for the app. Given fields replace the defaults, so
 * `tell({ heard: 1 })` brings an empty board and no `table`, which makes it news and not the
 * answer to "SYNC".
 */
const tell = (message: Partial<ServerMessage<FourInARow>>) =>
  post([
    { gameId: 1, round: 7, number: ++number, heard: 0, state: fourInARow.begin([MARA, THEO]), ...message },
  ]);
/** The types of the messages that the page has sent since the last call. */
const listen = () => said.splice(0).map(({ type }) => type);

/**
 * A round opened inside a test shares `said` with the one from `beforeEach`, whose "SYNC" would
 * otherwise mix in.
 */
const listenForMoves = () => said.splice(0).filter(({ type }) => type === "MOVE");

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetModules();
  // The pages of earlier tests are still listening, so each test collects its own messages.
  const own: any[] = [];
  said = own;
  number = 0;
  window.history.replaceState(null, "", "?gameId=1&clientProtocolVersion=3");
  // A message comes alone or in a list. `flat` handles both, but only the first of a list is kept.
  const postMessage = (text: string) => own.push([JSON.parse(text)].flat()[0]);
  Object.assign(window, { ReactNativeWebView: { postMessage } });
  round = (require("./round") as typeof RoundModule).openRound(fourInARow);
  // Connects the page and sends the first "SYNC". Until a message with a `table` comes, the round
  // drops the others and refuses moves.
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
});

it("asks for the state until the server answers, and only then tells the app that it is ready", () => {
  // The questions go out at 0, 2000 and 4000 ms, which makes three.
  jest.advanceTimersByTime(4500);
  expect(listen()).toEqual(["INIT", "SYNC", "SYNC", "SYNC"]);
  // Left over from the room's game before this one.
  tell({ gameId: 5, table });
  expect(listen()).toEqual([]);
  tell({ table });
  // Long enough for two more questions, had the `table` not stopped the timer.
  jest.advanceTimersByTime(4500);
  expect(listen()).toEqual(["ON_STATE_SYNC", "ON_CHANGE"]);
});

it("asks for a small bar instead of the app's card where the card would cover the result", () => {
  const over = { reason: "gameEnded", players: {}, options: { everyone: "TIE" } } as const;
  (require("./round") as typeof RoundModule).openRound(fourInARow, { isCardInTheWay: () => true });
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
  tell({ table, over });
  // Both rounds hear the same end: first the one from `beforeEach`, without the option, then this
  // one with it.
  const cards = said.filter(({ type }) => type === "GAME_OVER").map(({ context }) => context.options);
  expect(cards).toEqual([{ everyone: "TIE" }, { everyone: "TIE", minimizePopUp: true }]);
});

it("reads stored values from the app, and matches answers that come in another order", async () => {
  const { askApp } = require("./app") as typeof AppModule;
  const asked = ["best", "last"].map((key) => askApp({ type: "STORAGE_READ_REQ", key }));
  const requests = said.splice(0).filter(({ type }) => type === "STORAGE_READ_REQ");
  // Answers "last" before "best". Each value names its key, so matching by order instead of
  // `reqId` would show.
  for (const { reqId, key } of requests.toReversed())
    post({ type: "STORAGE_READ_RES", reqId, value: `the ${key} one` });
  expect(await Promise.all(asked)).toMatchObject([{ value: "the best one" }, { value: "the last one" }]);
});

it("shows the player's own move at once, and takes it back when the server refuses it", () => {
  tell({ table });
  expect(round.move(3)).toBe(true);
  expect(round.state?.discs).toHaveLength(1);
  expect(round.move(3)).toBe(false);
  // The server has heard move 1, so the page no longer replays it, and the server's empty board
  // stands.
  tell({ heard: 1 });
  expect(round.state?.discs).toEqual([]);
});

it("sends unconfirmed moves again after a lost connection, and makes no move while it is lost", () => {
  tell({ table });
  round.move(3);
  post({ type: "DISCONNECTED" });
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
  listen();
  // `heard` is still 0, so move 1 counts as unconfirmed: it is sent once more and replayed on the
  // server's empty board.
  tell({ table });
  expect(said[0]).toEqual({ type: "MOVE", round: 7, number: 1, move: 3 });
  expect(round.state?.discs).toHaveLength(1);
  expect(listen()).toEqual(["MOVE", "ON_STATE_SYNC", "ON_CHANGE"]);

  post({ type: "DISCONNECTED" });
  // Confirms move 1 and leaves an empty board, on which a move was possible before. Only the lost
  // connection can then refuse the next one.
  tell({ heard: 1 });
  expect(round.move(2)).toBe(false);
});

it("sends unconfirmed moves again before new ones, because the server ignores lower numbers", () => {
  jest.resetModules();
  window.history.replaceState(null, "", "?gameId=7&clientProtocolVersion=3");
  const cake = (require("./round") as typeof RoundModule).openRound(cakeTower);
  const server = cakeTower.begin([MARA]);
  const sync = { gameId: 7, round: 7, heard: 0, state: server, table };
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
  post([{ ...sync, number: 1 }]);
  cake.move(30);
  post({ type: "DISCONNECTED" });
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
  // Throws away the first sending of move 1, so that the one found at the end was sent again.
  listenForMoves();
  // The news of somebody else's move may come before the answer to "SYNC".
  post([{ ...sync, table: undefined, number: 3 }]);
  // Refused, as the page still waits for a `table`. Sent as number 2, it would make the server
  // skip move 1 when that came later.
  cake.move(35);
  post([{ ...sync, number: 4 }]);
  expect(listenForMoves()).toMatchObject([{ number: 1, move: 30 }]);
});

it("asks again after a gap, and for a round that it does not know", () => {
  tell({ table });
  listen();
  tell({});
  expect(listen()).toEqual([]);
  // The next number is 6 where the page expects 3. It still takes that state, but asks in case a
  // `table` was missed.
  number += 3;
  tell({});
  expect(listen()).toEqual(["SYNC"]);
  tell({ round: 8 });
  expect(round.id).toBe(7);
  expect(listen()).toEqual(["SYNC"]);
  tell({ round: 8, table });
  expect(round.id).toBe(8);
  expect(listen()).toEqual(["ON_STATE_SYNC"]);
});

it("tells the end of a round once, and again after a reload of the state", () => {
  const over = { reason: "gameEnded", players: {}, options: { everyone: "TIE" } } as const;
  tell({ table });
  listen();
  tell({ over });
  tell({ over });
  expect(said).toEqual([{ type: "GAME_OVER", context: over, gameId: 1 }]);
  expect(round.move(3)).toBe(false);
  listen();
  // The app waits for the state again, so the end must be told again although the page has seen
  // it.
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
  tell({ over: { ...over, options: { ...over.options, delayPopUp: true } }, table });
  // The page has already shown the end, so the app need not delay its card.
  expect(said.at(-1).context.options.delayPopUp).toBe(false);
  expect(listen()).toEqual(["SYNC", "ON_STATE_SYNC", "ON_CHANGE", "GAME_OVER"]);
});

it("reacts to the finger at once on a slow connection, and ends up in the place that the server has calculated", () => {
  // The module knows one game only, so another one needs a fresh copy.
  jest.resetModules();
  const derby = (require("./round") as typeof RoundModule).openRound(snailDerby);
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
  // In steps. A move made at time 0 is picked up at 1 and heard at 7, and its confirmation arrives
  // at 13. The page thus measures a lag of 13 steps, below its limit of 18.
  const ONE_WAY = 6;
  let server: SnailDerby = { ...snailDerby.begin([MARA, THEO]), phase: "PLAY" };
  let heard = 0;
  const places: number[] = [];
  const underWay: { at: number; arrive: () => void }[] = [];
  const placeOf = ({ snails }: SnailDerby) => snails.find(({ id }) => id === MARA)!.x;
  post([{ gameId: 1, round: 7, number: ++number, heard, state: server, table }]);

  const guesses: [number, number][] = [];
  for (let time = 0; time < 90; time++) {
    listenForMoves().forEach(({ number: moved, move }) =>
      underWay.push({
        at: time + ONE_WAY,
        arrive: () => {
          server = snailDerby.move(server, MARA, move);
          heard = moved;
        },
      }),
    );
    underWay.filter(({ at }) => at === time).forEach(({ arrive }) => arrive());
    places.push(placeOf(server));
    const message = { gameId: 1, round: 7, number: ++number, heard, state: server };
    underWay.push({ at: time + ONE_WAY, arrive: () => post([message]) });
    if (time % 15 === 0) derby.move({ x: time % 30 ? -1 : 1, y: 0 });
    guesses.push([time, placeOf(derby.ahead!)]);
    server = snailDerby.advance!(server);
    // The tiny extra keeps rounding from leaving the sum just under `STEP`, so each pass runs one
    // step.
    derby.advance(STEP + 1e-9);
  }
  // A guess made at time 30 is held against the server's place at 36. The first guesses are left
  // out because the lag is not known before 13, the last ones because the server's place for them
  // was not recorded.
  const errors = guesses
    .filter(([time]) => time > 20 && time + ONE_WAY < places.length)
    .map(([time, place]) => Math.abs(place - places[time + ONE_WAY]!));
  expect(Math.max(...errors)).toBeLessThan(0.3);
});
