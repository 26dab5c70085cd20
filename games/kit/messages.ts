/** What a game's page and its server half say to each other. */
import type { GameOverContext, GamePlayer } from "../../app/gameHost/protocol/messages";
import type { PlayerId } from "./rules";

export type Player = GamePlayer & { playerId: PlayerId };
export type Seated = Player & {
  /** The rounds of this game that they have won since they came together. */
  wins: number;
  /** Their phone has lost its line, and may come back. */
  isLost?: true;
};

export type PageMessage =
  | { type: "SYNC" }
  /** Numbered, so that a page may say it again after a lost line. */
  | { type: "MOVE"; round: number; number: number; move: unknown };

/** Always the whole state: whoever missed some messages is right again with the next one. */
export type ServerMessage<State = unknown> = {
  /** A page may still be there when the room has gone on to another game. */
  gameId: number;
  round: number;
  /** Counts the messages to this page. */
  number: number;
  /** The page's last move that is part of the state. */
  heard: number;
  state: State;
  over?: GameOverContext;
  /** Time stands still until everybody's page is there. */
  isWaiting?: true;
  /** Told when asked, when somebody comes, goes or is lost, and at the end. A player's color goes by their index in `places`. */
  table?: { players: Seated[]; places: PlayerId[]; me: PlayerId | null };
};
