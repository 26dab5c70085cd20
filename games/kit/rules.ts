/** The rules of a game. The server decides by them, and pages use them to show a move before it is confirmed. */
import type { GameOverContext } from "../../app/gameHost/protocol/messages";

export type PlayerId = number;

/** How a round ended, for the app's card. */
export type Result = NonNullable<GameOverContext["options"]>;

/** Seconds. Server and pages calculate in the same steps, so that they get the same results. */
export const STEP = 1 / 60;

/** All functions are pure: they return a new state and leave the old one unchanged. */
export type Rules<State> = {
  begin: (players: PlayerId[]) => State;
  /** `move` may be anything that a phone has sent. For a move that is not allowed, returns the same state. */
  move: (state: State, playerId: PlayerId, move: unknown) => State;
  /** For games that run by themselves: calculates the next `STEP`. */
  advance?: (state: State) => State;
  /** Adds a player during a round. In games without it, newcomers watch until the next round. */
  join?: (state: State, playerId: PlayerId) => State;
  /** Removes a player. In games without it, the round ends when a player leaves. */
  leave?: (state: State, playerId: PlayerId) => State;
  /** Ends the wait for a player who does nothing: `pass` is called so many seconds after the last move. */
  idle?: { after: number; pass: (state: State) => State };
  /** Null while the round runs. */
  getResult: (state: State) => Result | null;
};
