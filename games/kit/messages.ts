/** The messages between a game's page and the server. */
import type { GameOverContext, GamePlayer } from "../../app/gameHost/protocol/messages";
import type { PlayerId } from "./rules";

export type Player = GamePlayer & { playerId: PlayerId };
export type Seated = Player & {
  /** Rounds that this player has won since the room chose this game. */
  wins: number;
  /** The player's phone has lost its connection, but may come back. */
  isLost?: true;
};

export type PageMessage =
  | { type: "SYNC" }
  /** Numbered, so that the page can send a move again after a lost connection and it counts once. */
  | { type: "MOVE"; round: number; number: number; move: unknown };

/** Carries the whole state, so that a page which missed some messages is right again with the next one. */
export type ServerMessage<State = unknown> = {
  /** A page ignores messages for other games: it may still be open when the room has changed the game. */
  gameId: number;
  round: number;
  /** Counts the messages to this page. */
  number: number;
  /** The number of this page's last move that is part of the state. */
  heard: number;
  state: State;
  over?: GameOverContext;
  /** The game's time stands still until all players have loaded their page. */
  isWaiting?: true;
  /** For "SYNC", after changes of the players, and at the end. A player's color is their index in `places`. */
  table?: { players: Seated[]; places: PlayerId[]; me: PlayerId | null };
};
