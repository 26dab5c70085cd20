/** What makes a game: rules that the server keeps, and that every page knows too, to show a move before it is confirmed. */
import type { GameOverContext } from "../../app/gameHost/protocol/messages";

export type PlayerId = number;

/** How a round ended, as the card at its end tells it. */
export type Result = NonNullable<GameOverContext["options"]>;

/** Seconds. Server and pages go in the same steps, so that they come to the same. */
export const STEP = 1 / 60;

/** All of them are pure: they give a new state and leave the old one as it was. */
export type Rules<State> = {
  begin: (players: PlayerId[]) => State;
  /** Moves come from outside: one that is not allowed gives the same state back. */
  move: (state: State, playerId: PlayerId, move: unknown) => State;
  /** For games that go on by themselves: what a `STEP` changes. */
  advance?: (state: State) => State;
  /** Lets somebody in while a round runs; without it they watch until the next one. */
  join?: (state: State, playerId: PlayerId) => State;
  /** Goes on without a player; without it the round is over when one leaves. */
  leave?: (state: State, playerId: PlayerId) => State;
  /** Keeps somebody who does nothing from holding up the others: `pass` comes so many seconds after the last move. */
  idle?: { after: number; pass: (state: State) => State };
  /** Null while the round runs. */
  getResult: (state: State) => Result | null;
};
