/*
 * Plays rounds through `createRounds` with a real store and real rooms, but without sockets: a
 * callback decodes what would be sent and keeps it for each user. Messages go in through `say`, in
 * the protocol of a page, and `last` shows what a user was sent last. Room changes start, continue
 * and end the rounds by themselves, because `rounds.follow` listens to the rooms. After
 * `rounds.stop`, which changes no room, a test has to call `follow` or change the room to begin
 * again.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { codecFor, codecOf } from "../../games/kit/protocol/codecs";
import type { PageMessage, ServerMessage } from "../../games/kit/messages";
import type { FourInARow } from "../../games/four-in-a-row/rules";
import { createRooms } from "../rooms/rooms";
import { createAddresses } from "../server/hosts";
import { createWorld } from "../state/createWorld";
import { openStore, type Store } from "../state/store";
import { createTokens } from "../state/tokens";
import { gameRules } from "./gameRules";
import { createRounds, type Rounds } from "./rounds";

const [MARA, THEO, YUKI] = [101, 102, 103];
const FOUR_IN_A_ROW = 1;
const SNAIL_DERBY = 5;
const CAKE_TOWER = 7;

const folder = mkdtempSync(join(tmpdir(), "plio-rounds-"));
let store: Store;
let rounds: Rounds;
let rooms: ReturnType<typeof createRooms>;
let told: Map<number, ServerMessage<FourInARow>[]>;
let texts: string[];

beforeEach(() => {
  const addresses = createAddresses(1);
  store = openStore(join(folder, "state.json"), createWorld);
  // The file outlives a test, so the world has to be made anew.
  store.reset();
  rooms = createRooms(store, createTokens(join(folder, "key")), addresses);
  told = new Map();
  texts = [];
  rounds = createRounds({ rooms, store, addresses }, (_roomId, userId, text) => {
    texts.push(text);
    const message = codecOf(text).decodeServerToGame(text) as ServerMessage<FourInARow>;
    told.set(userId, [...(told.get(userId) ?? []), message]);
  });
  rooms.onChange(rounds.follow);
});
afterEach(() => {
  rounds.close();
  store.close();
});
afterAll(() => rmSync(folder, { recursive: true }));

const say = (roomId: number, userId: number, message: PageMessage, version = 3) =>
  rounds.hear(roomId, userId, codecFor(version).encodeGameToServer(message));
/**
 * Throws for a user without messages: nobody is sent any before their page has sent its first one.
 */
const last = (userId: number) => told.get(userId)!.at(-1)!;
const move = (
  roomId: number,
  userId: number,
  number: number,
  column: number,
  round = rounds.get(roomId)!.id,
) => say(roomId, userId, { type: "MOVE", round, number, move: column });

/**
 * With enough others, the round begins as they enter, before any page is known. The SYNC messages
 * make the pages known, and each is answered with the state and the table.
 */
const open = (gameId: number, ...others: number[]) => {
  const { id } = rooms.create(MARA, { gameId, gameVersionId: 1 });
  for (const userId of others) rooms.enter(id, userId);
  for (const userId of [MARA, ...others]) say(id, userId, { type: "SYNC" });
  return id;
};

it("begins with enough people, ends when too few are left, and begins again with the next one", () => {
  const id = open(FOUR_IN_A_ROW);
  expect(rooms.find(id)?.gameStatus).toBe("WAITING");
  rooms.enter(id, THEO);
  expect(rooms.find(id)?.gameStatus).toBe("PLAYING");
  // Sets the field so that its return to null can be seen when the game begins again by itself.
  rooms.change(id, { gameLastUpdatedByUserId: THEO });
  rooms.leave(id, THEO);
  expect(rooms.find(id)?.gameStatus).toBe("GAME_OVER");
  expect(last(MARA).over).toMatchObject({
    reason: "minPlayers",
    players: { [THEO]: { displayName: "Theo" } },
  });
  rooms.enter(id, YUKI);
  expect(rooms.find(id)).toMatchObject({ gameStatus: "PLAYING", gameLastUpdatedByUserId: null });
  expect(last(MARA).over).toBeUndefined();
  expect(
    last(MARA)
      .table?.players.map(({ playerId }) => playerId)
      .toSorted(),
  ).toEqual([MARA, YUKI]);
});

it("a third person watches, cannot move, and plays the next round", () => {
  const id = open(FOUR_IN_A_ROW, THEO, YUKI);
  expect(last(YUKI).table?.me).toBeNull();
  move(id, YUKI, 1, 3);
  expect(last(MARA).state.discs).toEqual([]);
  const played = rounds.get(id)!.players;
  rounds.stop(id);
  rounds.follow(id);
  // The one who watched comes first now, and one of the last two players sits out.
  expect(rounds.get(id)!.players).toEqual([YUKI, played[0]]);
  // There are still two people for a game, but this round has lost a player.
  rooms.leave(id, YUKI);
  expect(last(MARA).over?.reason).toBe("playerLeft");
});

it("players keep their color while others come and go", () => {
  const id = open(SNAIL_DERBY, THEO, YUKI);
  const placesOf = (userId: number) => last(userId).table!.places;
  expect(placesOf(THEO)).toEqual([MARA, THEO, YUKI]);
  rooms.leave(id, MARA);
  // Mara's place stays taken, or Theo and Yuki would move up and change color.
  expect(placesOf(THEO)).toEqual([MARA, THEO, YUKI]);
  // Has to come before the new game: a running round is continued whatever game the room names.
  rounds.stop(id);
  rooms.change(id, { gameId: FOUR_IN_A_ROW });
  // The change of game has forgotten all pages, so Theo must ask again to be sent anything.
  say(id, THEO, { type: "SYNC" });
  // A game for two has two colors.
  expect(placesOf(THEO)).toEqual([YUKI, THEO]);
});

it("tells the others which player has lost the connection", () => {
  const id = open(FOUR_IN_A_ROW, THEO);
  const isTheoLost = () => last(MARA).table?.players.find(({ playerId }) => playerId === THEO)?.isLost;
  rounds.lose(id, THEO);
  expect(isTheoLost()).toBe(true);
  // A new message replaces the page's entry and with it the mark; every known page is told, so
  // Mara need not ask.
  say(id, THEO, { type: "SYNC" });
  expect(isTheoLost()).toBeUndefined();
});

it("counts each player's wins until the room changes the game", () => {
  const id = open(FOUR_IN_A_ROW, THEO);
  const winsOf = () =>
    Object.fromEntries(last(MARA).table!.players.map((seated) => [seated.playerId, seated.wins]));
  const [first, second] = rounds.get(id)!.players as [number, number];
  // The first player's fourth disc in column 0 wins. The second player's fourth move comes after
  // the end and changes nothing.
  for (let number = 1; number <= 4; number++) {
    move(id, first, number, 0);
    move(id, second, number, 1);
  }
  expect(last(MARA).over?.reason).toBe("gameEnded");
  expect(winsOf()).toEqual({ [first]: 1, [second]: 0 });
  rounds.stop(id);
  rounds.follow(id);
  expect(winsOf()).toEqual({ [first]: 1, [second]: 0 });
  rounds.stop(id);
  rooms.change(id, { gameId: SNAIL_DERBY });
  say(id, MARA, { type: "SYNC" });
  expect(winsOf()).toEqual({ [first]: 0, [second]: 0 });
});

it("counts a move once, even if the page repeats it, and ignores moves of an earlier round", () => {
  const id = open(FOUR_IN_A_ROW, THEO);
  const [first, second] = rounds.get(id)!.players as [number, number];
  move(id, first, 1, 3);
  move(id, first, 1, 3);
  // Each player's moves are numbered separately, so this 1 counts. The next one does not, although
  // its column differs, because the first player's 1 has been heard.
  move(id, second, 1, 3);
  move(id, first, 1, 2);
  expect(last(first)).toMatchObject({ heard: 1, state: { discs: [{ row: 0 }, { row: 1 }] } });

  const earlier = rounds.get(id)!.id;
  rounds.stop(id);
  rounds.follow(id);
  const [begins] = rounds.get(id)!.players as [number];
  expect(begins).toBe(second);
  // Number 9 would be new and it is this player's turn, so the round's id is all that keeps the
  // move out.
  move(id, begins, 9, 0, earlier);
  expect(last(begins).state.discs).toEqual([]);
});

it("answers each page in its own protocol, and ignores nonsense", () => {
  const id = open(FOUR_IN_A_ROW, THEO);
  texts = [];
  for (const text of ["PLIO_MSG_V2;!", "PLIO_MSG_V2;", "[", "[1]", "hello", 7, undefined])
    rounds.hear(id, MARA, text);
  expect(texts).toEqual([]);
  say(id, MARA, { type: "SYNC" }, 2);
  say(id, THEO, { type: "SYNC" }, 3);
  expect(texts).toEqual([expect.stringMatching(/^PLIO_MSG_V2;/), expect.stringMatching(/^\[/)]);
});

it("a game that runs by itself waits until all players have loaded it", async () => {
  const { id } = rooms.create(MARA, { gameId: SNAIL_DERBY, gameVersionId: 1 });
  rooms.enter(id, THEO);
  // Long enough for about four ticks of 33 ms, and far below the 10 seconds after which a game
  // stops waiting.
  const pass = () => new Promise((resolve) => setTimeout(resolve, 150));
  const look = () => {
    // Asks for an answer, and also counts as Mara's page being loaded.
    say(id, MARA, { type: "SYNC" });
    return last(MARA) as unknown as ServerMessage<{ time: number }>;
  };
  look();
  await pass();
  expect(look()).toMatchObject({ isWaiting: true, state: { time: 0 } });
  say(id, THEO, { type: "SYNC" });
  await pass();
  expect(look().isWaiting).toBeUndefined();
  expect(look().state.time).toBeGreaterThan(0);

  // A user who comes back opens a new page.
  rooms.leave(id, THEO);
  rooms.enter(id, THEO);
  await pass();
  expect(look()).toMatchObject({ isWaiting: true, state: { time: 0 } });
});

it("others see a move at once in a game that runs by itself", () => {
  const id = open(SNAIL_DERBY, THEO);
  const before = told.get(THEO)!.length;
  say(id, MARA, { type: "MOVE", round: rounds.get(id)!.id, number: 1, move: { x: 1, y: 0 } });
  // No tick can come between these lines, so the one new message is the answer to the move, not
  // the regular one of every third tick.
  expect(told.get(THEO)!.length).toBe(before + 1);
  expect(last(THEO).state).toMatchObject({
    snails: expect.arrayContaining([expect.objectContaining({ id: MARA, pull: { x: 1, y: 0 } })]),
  });
});

it("ends a round that only an idle player holds up, and not sooner", () => {
  // Comes before `open`, so that the round's timers are fake ones.
  jest.useFakeTimers();
  try {
    const id = open(CAKE_TOWER, THEO);
    const pass = (seconds: number) => {
      jest.advanceTimersByTime(seconds * 1000);
      return last(MARA).over?.reason;
    };
    // The idle time starts with the first move that changes the state, so a minute without any
    // ends nothing.
    expect(pass(60)).toBeUndefined();
    move(id, MARA, 1, 30);
    move(id, MARA, 2, 100);
    expect(pass(15)).toBeUndefined();
    move(id, THEO, 1, 30);
    expect(pass(15)).toBeUndefined();
    // This is 15 + 5 seconds after Theo's move. The 15 + 15 seconds since Mara's did not end the
    // round, because his move started the time anew.
    expect(pass(5)).toBe("gameEnded");
  } finally {
  }
});

it("a game that fails ends its own round and nothing else", () => {
  const { move: play } = gameRules["four-in-a-row"]!;
  const quiet = jest.spyOn(console, "error").mockImplementation(() => {});
  gameRules["four-in-a-row"]!.move = () => {
    throw new Error("broken");
  };
  const id = open(FOUR_IN_A_ROW, THEO);
  move(id, MARA, 1, 3);
  // Put back before the expectations, as a failing one would leave the broken rule for later
  // tests, which share `gameRules`.
  gameRules["four-in-a-row"]!.move = play;
  quiet.mockRestore();
  expect(last(THEO).over?.reason).toBe("err");
  expect(rooms.find(id)?.gameStatus).toBe("GAME_OVER");
});
