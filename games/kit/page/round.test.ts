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

// Every browser has them; the one of the tests does not.
Object.assign(globalThis, { TextDecoder, TextEncoder });

let said: any[];
let round: RoundModule.Round<FourInARow>;
let number = 0;

const post = (data: unknown) =>
  window.dispatchEvent(new MessageEvent("message", { data: JSON.stringify(data) }));
const tell = (message: Partial<ServerMessage<FourInARow>>) =>
  post([
    { gameId: 1, round: 7, number: ++number, heard: 0, state: fourInARow.begin([MARA, THEO]), ...message },
  ]);
/** What the page has said since the last look, by type. */
const listen = () => said.splice(0).map(({ type }) => type);

const listenForMoves = () => said.splice(0).filter(({ type }) => type === "MOVE");

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetModules();
  // The pages of earlier tests still hear what comes.
  const own: any[] = [];
  said = own;
  number = 0;
  window.history.replaceState(null, "", "?gameId=1&clientProtocolVersion=3");
  const postMessage = (text: string) => own.push([JSON.parse(text)].flat()[0]);
  Object.assign(window, { ReactNativeWebView: { postMessage } });
  round = (require("./round") as typeof RoundModule).openRound(fourInARow);
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
});

it("asks until somebody answers, and only then lets the app show it", () => {
  jest.advanceTimersByTime(4500);
  expect(listen()).toEqual(["INIT", "SYNC", "SYNC", "SYNC"]);
  // The room was at another game a moment ago.
  tell({ gameId: 5, table });
  expect(listen()).toEqual([]);
  tell({ table });
  jest.advanceTimersByTime(4500);
  expect(listen()).toEqual(["ON_STATE_SYNC", "ON_CHANGE"]);
});

it("lets the app's card start as a bar where it would hide how the round ended", () => {
  const over = { reason: "gameEnded", players: {}, options: { everyone: "TIE" } } as const;
  (require("./round") as typeof RoundModule).openRound(fourInARow, { isCardInTheWay: () => true });
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
  tell({ table, over });
  const cards = said.filter(({ type }) => type === "GAME_OVER").map(({ context }) => context.options);
  expect(cards).toEqual([{ everyone: "TIE" }, { everyone: "TIE", minimizePopUp: true }]);
});

it("asks the app for what the phone keeps, and knows which answer is whose", async () => {
  const { askApp } = require("./app") as typeof AppModule;
  const asked = ["best", "last"].map((key) => askApp({ type: "STORAGE_READ_REQ", key }));
  const requests = said.splice(0).filter(({ type }) => type === "STORAGE_READ_REQ");
  for (const { reqId, key } of requests.toReversed())
    post({ type: "STORAGE_READ_RES", reqId, value: `the ${key} one` });
  expect(await Promise.all(asked)).toMatchObject([{ value: "the best one" }, { value: "the last one" }]);
});

it("shows an own move at once, and takes it back when the server has none of it", () => {
  tell({ table });
  expect(round.move(3)).toBe(true);
  expect(round.state?.discs).toHaveLength(1);
  expect(round.move(3)).toBe(false);
  tell({ heard: 1 });
  expect(round.state?.discs).toEqual([]);
});

it("repeats after a lost line what was not heard, and makes no move without one", () => {
  tell({ table });
  round.move(3);
  post({ type: "DISCONNECTED" });
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
  listen();
  tell({ table });
  expect(said[0]).toEqual({ type: "MOVE", round: 7, number: 1, move: 3 });
  expect(round.state?.discs).toHaveLength(1);
  expect(listen()).toEqual(["MOVE", "ON_STATE_SYNC", "ON_CHANGE"]);

  post({ type: "DISCONNECTED" });
  tell({ heard: 1 });
  expect(round.move(2)).toBe(false);
});

it("repeats the moves of a lost line before it makes new ones, or the server would leave them out", () => {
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
  listenForMoves();
  // Somebody else's move may come before the answer.
  post([{ ...sync, table: undefined, number: 3 }]);
  cake.move(35);
  post([{ ...sync, number: 4 }]);
  expect(listenForMoves()).toMatchObject([{ number: 1, move: 30 }]);
});

it("asks again after a gap, and for a round that it does not know", () => {
  tell({ table });
  listen();
  tell({});
  expect(listen()).toEqual([]);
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
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
  tell({ over: { ...over, options: { ...over.options, delayPopUp: true } }, table });
  // The page has shown it, and does not ask for the card again.
  expect(said.at(-1).context.options.delayPopUp).toBe(false);
  expect(listen()).toEqual(["SYNC", "ON_STATE_SYNC", "ON_CHANGE", "GAME_OVER"]);
});

it("answers the finger at once over a slow line, and ends up where the server has it", () => {
  // A page hears only its own game.
  jest.resetModules();
  const derby = (require("./round") as typeof RoundModule).openRound(snailDerby);
  post({ type: "READY_TO_REQUEST_STATE_SYNC" });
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
    derby.advance(STEP + 1e-9);
  }
  const errors = guesses
    .filter(([time]) => time > 20 && time + ONE_WAY < places.length)
    .map(([time, place]) => Math.abs(place - places[time + ONE_WAY]!));
  expect(Math.max(...errors)).toBeLessThan(0.3);
});
