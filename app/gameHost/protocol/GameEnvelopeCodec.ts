/** For rooms of client protocol version 2 and lower. */
import type { GameCommand, GameEvent } from "./messages";
import { decodeGameEnvelope, encodeGameEnvelope, isPlioMsg, type GameEnvelope } from "./gameEnvelope";

export const LAST_ENVELOPE_VERSION = 2;

/** Each message is read twice in a row, for its kind and for its content, so the last one is kept. */
let lastDecodedValue: string | undefined;
let lastDecodedMessage: GameEnvelope;

const open = (text: string) => {
  if (text !== lastDecodedValue) {
    lastDecodedMessage = decodeGameEnvelope(text);
    lastDecodedValue = text;
  }
  return lastDecodedMessage;
};

const read = (direction: keyof GameEnvelope) => (text: unknown) =>
  isPlioMsg(text) ? open(text)[direction] : undefined;

export const GameEnvelopeCodec = {
  encodeClientToGame: (command: GameCommand) => encodeGameEnvelope({ plioGameCommand: command }),
  encodeGameToClient: (event: object) => encodeGameEnvelope({ plioGameEvent: event }),
  encodeGameToServer: (message: object) => encodeGameEnvelope({ gameToServer: message }),
  encodeServerToGame: (message: object) => encodeGameEnvelope({ serverToGame: message }),
  decodeClientToGame: read("plioGameCommand") as (text: unknown) => GameCommand | undefined,
  decodeGameToClient: read("plioGameEvent") as (text: unknown) => GameEvent | undefined,
  decodeGameToServer: read("gameToServer"),
  decodeServerToGame: read("serverToGame"),
  isPlioMsg,
  /** Whether the text is for the app, and not for the room server. */
  isClientMessage: (text: unknown) => {
    if (!isPlioMsg(text)) return false;
    const { plioGameEvent, plioGameCommand } = open(text);
    return (plioGameEvent ?? plioGameCommand ?? null) !== null;
  },
};
