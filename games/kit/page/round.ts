/**
 * The page's copy of the round. It shows the player's own moves at once and calculates the state between two messages.
 * Each message of the server then corrects it.
 */
import type { GameOverContext } from "../../../app/gameHost/protocol/messages";
import type { Seated, ServerMessage } from "../messages";
import { STEP, type PlayerId, type Rules } from "../rules";
import { meetApp, tellApp, tellServer } from "./app";
import { setMuted } from "./sounds";
import { setDebugOverlay } from "./screen";

const ASK_AGAIN_AFTER = 2000;
const MOST_STEPS = 30;
/** The most steps that the page calculates ahead. Beyond them a guess would be worse than waiting. */
const FARTHEST_AHEAD = 18;

/** `at` is the step of this page at which the move was made. */
type Move = { number: number; move: unknown; at: number };

export type Round<State> = {
  /** Null until the server has sent it. */
  readonly state: State | null;
  /**
   * The state as it will probably be when the server has received the latest moves. Games that run by themselves use it
   * for what must follow the finger at once.
   */
  readonly ahead: State | null;
  readonly id: number;
  readonly players: Seated[];
  /** For `inkOf`. */
  readonly places: PlayerId[];
  /** Null for a user who only watches. */
  readonly me: PlayerId | null;
  /** Whether the round has not begun yet, because other players are still loading their pages. */
  readonly isWaiting: boolean;
  readonly over: GameOverContext | undefined;
  /** Returns whether the move was possible, as far as this page knows. */
  move: (move: unknown) => boolean;
  /** Calculates the next steps of a game that runs by itself. */
  advance: (seconds: number) => void;
};

type Page = {
  /** Whether the app's card would cover the result. The app then shows a small bar first. */
  isCardInTheWay?: () => boolean;
};

export const openRound = <State>(rules: Rules<State>, { isCardInTheWay }: Page = {}): Round<State> => {
  let state: State | null = null;
  let ahead: State | null = null;
  let latest: Partial<ServerMessage<State>> = {};
  let table: NonNullable<ServerMessage["table"]> = { players: [], places: [], me: null };
  let unconfirmed: Move[] = [];
  let lastMove = 0;
  let isConnected = false;
  /** The app covers the game until the page has the state again. */
  let isAppWaiting = false;
  let behind = 0;
  let step = 0;
  /** How many steps a move takes to the server and back. */
  let lag = 0;
  let timer: number | undefined;

  const ask = () => {
    clearTimeout(timer);
    if (!isConnected) return;
    tellServer({ type: "SYNC" });
    timer = window.setTimeout(ask, ASK_AGAIN_AFTER);
  };

  const predict = (from: State) => {
    const { me } = table;
    if (me === null) return from;
    return unconfirmed.reduce((before, { move }) => rules.move(before, me, move), from);
  };

  /** Replays the steps since the server sent this state, each of the player's own moves in its place. */
  const look = (from: State) => {
    const { advance } = rules;
    const { me } = table;
    if (!advance || me === null) return predict(from);
    let then = from;
    for (let at = step - lag; at <= step; at++) {
      for (const { move, at: made } of unconfirmed)
        if (made === at || (made < at && at === step - lag)) then = rules.move(then, me, move);
      if (at < step) then = advance(then);
    }
    return then;
  };

  /** `isSeen`: this page has shown the end before, so that the app's card may come at once. */
  const tellOver = (over: GameOverContext, isSeen: boolean) => {
    const options = over.options && {
      ...over.options,
      ...(isCardInTheWay?.() && { minimizePopUp: true }),
      ...(isSeen && { delayPopUp: false }),
    };
    tellApp({ type: "GAME_OVER", context: { ...over, ...(options && { options }) } });
  };

  const receive = (message: ServerMessage<State>) => {
    // Only the answer to "SYNC" shows which moves were lost with the connection.
    if (isAppWaiting && !message.table) return;
    const isNew = message.round !== latest.round;
    const hasGap = message.number !== (latest.number ?? 0) + 1;
    if (message.table) {
      table = message.table;
      clearTimeout(timer);
    } else if (isNew || hasGap) {
      // A missed message may have held a new `table`.
      ask();
      if (isNew) return;
    }
    if (isNew) unconfirmed = [];
    const isSeen = !isNew && latest.over !== undefined;
    const isTold = isSeen && !isAppWaiting;
    latest = message;
    lastMove = Math.max(isNew ? 0 : lastMove, message.heard);
    const confirmed = unconfirmed.findLast(({ number }) => number <= message.heard);
    if (confirmed) lag = Math.min(FARTHEST_AHEAD, step - confirmed.at);
    unconfirmed = unconfirmed.filter(({ number }) => number > message.heard);
    // They may have been lost with the connection. The server counts each number only once.
    if (message.table)
      for (const { number, move } of unconfirmed)
        tellServer({ type: "MOVE", round: message.round, number, move });
    state = predict(message.state);
    ahead = look(message.state);

    if (isNew || isAppWaiting) tellApp({ type: "ON_STATE_SYNC" });
    if (isAppWaiting) tellApp({ type: "ON_CHANGE" });
    isAppWaiting = false;
    if (message.over && !isTold) tellOver(message.over, isSeen);
  };

  meetApp({
    command: (command) => {
      switch (command.type) {
        case "READY_TO_REQUEST_STATE_SYNC":
          isConnected = true;
          isAppWaiting = true;
          ask();
          break;
        case "DISCONNECTED":
          isConnected = false;
          break;
        case "setForceMuteStatus":
          setMuted(command.muted === true);
          break;
        case "setDebugOverlayStatus":
          setDebugOverlay(command.enabled === true);
          break;
      }
    },
    server: (message) => receive(message as ServerMessage<State>),
  });

  return {
    get state() {
      return state;
    },
    get ahead() {
      return ahead;
    },
    get id() {
      return latest.round ?? 0;
    },
    get players() {
      return table.players;
    },
    get places() {
      return table.places;
    },
    get me() {
      return table.me;
    },
    get isWaiting() {
      return latest.isWaiting === true;
    },
    get over() {
      return latest.over;
    },
    move: (move) => {
      const { round, over } = latest;
      if (state === null || round === undefined || over || table.me === null) return false;
      // Moves that were lost with the connection must be sent again first.
      if (!isConnected || isAppWaiting) return false;
      const next = rules.move(state, table.me, move);
      if (next === state) return false;
      state = next;
      ahead = ahead && rules.move(ahead, table.me, move);
      unconfirmed.push({ number: ++lastMove, move, at: step });
      tellServer({ type: "MOVE", round, number: lastMove, move });
      return true;
    },
    advance: (seconds) => {
      if (!rules.advance || state === null || latest.over || latest.isWaiting || !isConnected) return;
      behind += seconds;
      for (let steps = 0; behind >= STEP && steps < MOST_STEPS; steps++) {
        state = rules.advance(state);
        ahead = ahead && rules.advance(ahead);
        step++;
        behind -= STEP;
      }
      behind = Math.min(behind, STEP);
    },
  };
};
