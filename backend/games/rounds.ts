/** Runs the server's half of each game, one round at a time in each room. */
import type { GameOverContext } from "../../app/gameHost/protocol/messages";
import type { Player, Seated, ServerMessage } from "../../games/kit/messages";
import { codecOf, type Codec } from "../../games/kit/protocol/codecs";
import { STEP, type PlayerId, type Result, type Rules } from "../../games/kit/rules";
import { getAvatarAddress } from "../media/avatars";
import type { Parts } from "../parts";
import { isRecord } from "../../app/utils/isRecord";
import type { JsonRecord } from "../server/answers";
import type { Game, Room } from "../state/model";
import { gameRules } from "./gameRules";
import { place, seat } from "./seats";

/** Milliseconds. Between two messages, the games' pages calculate the state by themselves. */
const TICK = 1000 / 30;
const TICKS_BETWEEN_MESSAGES = 3;
/** Seconds that a game waits for the pages of its players before it begins. */
const PATIENCE = 10;
/** After a sleep of the machine, a game goes on where it was instead of catching up. */
const MOST_STEPS = 60;

const getSeconds = () => performance.now() / 1000;

/** A page that has asked for the state, and has been sent every change since. */
type Page = { codec: Codec; sent: number; isLost?: true };

type Round = {
  id: number;
  begunAt: number;
  game: Game;
  rules: Rules<unknown>;
  state: unknown;
  players: PlayerId[];
  /** The number of each player's last move. */
  heard: Map<PlayerId, number>;
  over?: GameOverContext;
  /** The state is calculated up to this time, in seconds. */
  time: number;
  /** The latest start, even if somebody's page is still loading. Only for games that run by themselves. */
  waitsUntil?: number;
  clock?: NodeJS.Timeout;
  idle?: NodeJS.Timeout;
};

/** What the people in a room have played before. */
type Past = { players: PlayerId[]; gameId: number; wins: Map<PlayerId, number>; places: PlayerId[] };

export type Rounds = {
  get: (roomId: number) => Pick<Round, "id" | "begunAt" | "players"> | undefined;
  /** Starts, continues or ends a round, depending on who is in the room now. */
  follow: (roomId: number) => void;
  /** The next round begins with the next `follow`. */
  stop: (roomId: number) => void;
  hear: (roomId: number, userId: number, text: unknown) => void;
  /** The phone has lost its connection. Its page asks for the state again when it is back. */
  lose: (roomId: number, userId: number) => void;
  close: () => void;
};

/** When all players have the same result, nobody has won. */
const findWinners = ({ players = {} }: Result): PlayerId[] => {
  const results = Object.entries(players);
  const highest = Math.max(...results.map(([, result]) => Number(result)));
  const winners = results.filter(([, result]) => result === "WON" || result === highest);
  return winners.length < results.length ? winners.map(([id]) => Number(id)) : [];
};

type Deliver = (roomId: number, userId: number, text: string) => void;

export const createRounds = (
  { rooms, store, addresses }: Pick<Parts, "rooms" | "store" | "addresses">,
  deliver: Deliver,
): Rounds => {
  const rounds = new Map<number, Round>();
  const pages = new Map<number, Map<number, Page>>();
  const pasts = new Map<number, Past>();

  const describePlayer = (playerId: PlayerId): Player => {
    const user = store.state.users.find(({ id }) => id === playerId);
    const avatarUrl = getAvatarAddress(addresses, user?.avatar ?? []);
    return { playerId, displayName: user?.displayName ?? "", avatarUrl };
  };

  const describeSeated = (roomId: number, playerId: PlayerId): Seated => ({
    ...describePlayer(playerId),
    wins: pasts.get(roomId)?.wins.get(playerId) ?? 0,
    ...(pages.get(roomId)?.get(playerId)?.isLost && { isLost: true }),
  });

  const describeTable = (roomId: number, { players }: Round, me: PlayerId | null) => ({
    players: players.map((id) => describeSeated(roomId, id)),
    places: pasts.get(roomId)?.places ?? [],
    me,
  });

  const sendTo = (roomId: number, userId: number, withTable: boolean) => {
    const round = rounds.get(roomId);
    const page = pages.get(roomId)?.get(userId);
    if (!round || !page) return;
    const me = round.players.includes(userId) ? userId : null;
    const message: ServerMessage = {
      gameId: round.game.id,
      round: round.id,
      number: ++page.sent,
      heard: round.heard.get(userId) ?? 0,
      state: round.state,
      ...(round.over && { over: round.over }),
      ...(round.waitsUntil !== undefined && { isWaiting: true }),
      ...(withTable && { table: describeTable(roomId, round, me) }),
    };
    deliver(roomId, userId, page.codec.encodeServerToGame(message));
  };
  const sendToAll = (roomId: number, withTable = false) => {
    for (const userId of pages.get(roomId)?.keys() ?? []) sendTo(roomId, userId, withTable);
  };

  const setStatus = (roomId: number, gameStatus: Room["gameStatus"]) => {
    if (rooms.find(roomId)?.gameStatus !== gameStatus) rooms.change(roomId, { gameStatus });
  };

  const finish = (
    roomId: number,
    round: Round,
    ending: Pick<GameOverContext, "reason" | "options">,
    players = round.players,
  ) => {
    clearInterval(round.clock);
    clearTimeout(round.idle);
    round.over = { ...ending, players: Object.fromEntries(players.map((id) => [id, describePlayer(id)])) };
    setStatus(roomId, "GAME_OVER");
  };

  /** Lets a rule of the game change the state. If the game throws an error, only its round ends. */
  const apply = (roomId: number, round: Round, change: (state: unknown) => unknown) => {
    if (round.over) return false;
    const before = round.state;
    try {
      round.state = change(before);
      const options = round.rules.getResult(round.state);
      if (!options) {
        if (round.state !== before) awaitMove(roomId, round);
        return round.state !== before;
      }
      const wins = pasts.get(roomId)?.wins;
      for (const winner of findWinners(options)) wins?.set(winner, (wins.get(winner) ?? 0) + 1);
      finish(roomId, round, { reason: "gameEnded", options });
    } catch (err) {
      console.error(`The game "${round.game.title}" failed:`, err);
      finish(roomId, round, { reason: "err" });
    }
    return true;
  };

  const awaitMove = (roomId: number, round: Round) => {
    clearTimeout(round.idle);
    const { idle } = round.rules;
    if (!idle) return;
    round.idle = setTimeout(() => {
      if (apply(roomId, round, idle.pass)) sendToAll(roomId, Boolean(round.over));
    }, idle.after * 1000);
  };

  const advance = (roomId: number, round: Round) => {
    const { advance: goOn } = round.rules;
    if (!goOn) return;
    const now = getSeconds();
    if (round.waitsUntil !== undefined) {
      const isComplete = round.players.every((id) => pages.get(roomId)?.has(id));
      if (!isComplete && now < round.waitsUntil) return;
      delete round.waitsUntil;
      round.time = now;
    }
    const steps = Math.floor((now - round.time) / STEP);
    round.time = steps > MOST_STEPS ? now : round.time + steps * STEP;
    apply(roomId, round, (before) => {
      let state = before;
      for (let done = 0; done < Math.min(steps, MOST_STEPS); done++) state = goOn(state);
      return state;
    });
  };

  const startClock = (roomId: number, round: Round) => {
    let ticks = 0;
    round.clock = setInterval(() => {
      advance(roomId, round);
      if (round.over || ++ticks % TICKS_BETWEEN_MESSAGES === 0) sendToAll(roomId, Boolean(round.over));
    }, TICK);
  };

  const start = (roomId: number, game: Game, present: PlayerId[]) => {
    const rules = gameRules[game.folder]!;
    const past = pasts.get(roomId);
    const players = seat(present, past?.players ?? [], game.multiplayerMaxPlayers);
    const isSameGame = past?.gameId === game.id;
    // The pages of the last game are being closed.
    if (past && !isSameGame) pages.delete(roomId);
    const wins = isSameGame ? past.wins : new Map<PlayerId, number>();
    const places = place(past?.places ?? [], players, game.multiplayerMaxPlayers);
    pasts.set(roomId, { players, gameId: game.id, wins, places });
    const round: Round = {
      id: store.newId(),
      begunAt: Date.now(),
      game,
      rules,
      state: rules.begin(players),
      players,
      heard: new Map(),
      time: getSeconds(),
      ...(rules.advance && { waitsUntil: getSeconds() + PATIENCE }),
    };
    store.changed();
    rounds.set(roomId, round);
    if (rules.advance) startClock(roomId, round);
    setStatus(roomId, "PLAYING");
    sendToAll(roomId, true);
  };

  const stop = (roomId: number) => {
    const round = rounds.get(roomId);
    clearInterval(round?.clock);
    clearTimeout(round?.idle);
    rounds.delete(roomId);
  };

  const goOnWithout = (roomId: number, round: Round, playerId: PlayerId, present: PlayerId[]) => {
    const { leave } = round.rules;
    const least = round.game.multiplayerMinPlayers;
    round.players = round.players.filter((id) => id !== playerId);
    if (round.over) return;
    if (leave && round.players.length >= least) apply(roomId, round, (state) => leave(state, playerId));
    else {
      const reason = present.length < least ? "minPlayers" : "playerLeft";
      finish(roomId, round, { reason }, [...round.players, playerId]);
    }
  };

  const letIn = (roomId: number, round: Round, present: PlayerId[]) => {
    const { join } = round.rules;
    const free = round.game.multiplayerMaxPlayers - round.players.length;
    const waiting = present.filter((id) => !round.players.includes(id));
    if (!join || round.over) return;
    for (const playerId of waiting.slice(0, free)) {
      round.players = [...round.players, playerId];
      const past = pasts.get(roomId);
      if (past) past.places = place(past.places, round.players, round.game.multiplayerMaxPlayers);
      apply(roomId, round, (state) => join(state, playerId));
    }
  };

  const follow = (roomId: number) => {
    const room = rooms.find(roomId);
    const game = room && !room.endedAt && store.state.games.find(({ id }) => id === room.gameId);
    if (!game) {
      stop(roomId);
      if (!room || room.endedAt) {
        pages.delete(roomId);
        pasts.delete(roomId);
      }
      return;
    }
    const present = rooms
      .getStays(roomId)
      .filter(({ status }) => status === "IN_ROOM")
      .map(({ userId }) => userId);
    // A user who has left opens a new page when they come back.
    for (const userId of pages.get(roomId)?.keys() ?? [])
      if (!present.includes(userId)) pages.get(roomId)?.delete(userId);
    const isEnough = present.length >= game.multiplayerMinPlayers;
    const round = rounds.get(roomId);
    if (round?.over?.reason === "minPlayers" && isEnough) {
      stop(roomId);
      // The game begins again because somebody has come back, not because somebody chose it.
      rooms.change(roomId, { gameLastUpdatedByUserId: null });
      return;
    }
    if (!round) {
      if (isEnough) start(roomId, game, present);
      else setStatus(roomId, "WAITING");
      return;
    }
    const before = round.players;
    for (const playerId of before)
      if (!present.includes(playerId)) goOnWithout(roomId, round, playerId, present);
    letIn(roomId, round, present);
    if (round.players !== before) sendToAll(roomId, true);
  };

  const handle = (roomId: number, userId: number, message: JsonRecord) => {
    const round = rounds.get(roomId);
    if (message.type === "SYNC") sendTo(roomId, userId, true);
    if (message.type !== "MOVE" || !round || message.round !== round.id) return;
    const { number, move } = message;
    if (!round.players.includes(userId) || !Number.isSafeInteger(number)) return;
    // Pages repeat their last moves after a lost connection.
    if (Number(number) <= (round.heard.get(userId) ?? 0)) return;
    round.heard.set(userId, Number(number));
    advance(roomId, round);
    const isChanged = apply(roomId, round, (state) => round.rules.move(state, userId, move));
    if (isChanged || round.over) sendToAll(roomId, Boolean(round.over));
    else sendTo(roomId, userId, false);
  };

  return {
    get: (roomId) => rounds.get(roomId),
    follow,
    stop,
    hear: (roomId, userId, text) => {
      if (typeof text !== "string") return;
      const codec = codecOf(text);
      let message: unknown;
      try {
        message = codec.decodeGameToServer(text);
      } catch {
        // Not a message of a game: ignored below.
      }
      if (!isRecord(message)) return;
      const known = pages.get(roomId) ?? new Map<number, Page>();
      pages.set(roomId, known);
      const before = known.get(userId);
      known.set(userId, { codec, sent: before?.sent ?? 0 });
      if (before?.isLost) sendToAll(roomId, true);
      handle(roomId, userId, message);
    },
    lose: (roomId, userId) => {
      const page = pages.get(roomId)?.get(userId);
      if (!page) return;
      page.isLost = true;
      sendToAll(roomId, true);
    },
    close: () => [...rounds.keys()].forEach(stop),
  };
};
