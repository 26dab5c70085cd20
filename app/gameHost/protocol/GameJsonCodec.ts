/** For rooms of client protocol version 3 and higher. Messages between game and server are passed on unread. */
import type { GameCommand, GameEvent } from "./messages";

const read = (text: unknown): unknown => {
  if (typeof text !== "string") return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

export const GameJsonCodec = {
  encodeClientToGame: (command: GameCommand) => JSON.stringify(command),
  encodeGameToClient: (event: object) => JSON.stringify(event),
  decodeClientToGame: read as (text: unknown) => GameCommand | undefined,
  decodeGameToClient: read as (text: unknown) => GameEvent | undefined,
};
