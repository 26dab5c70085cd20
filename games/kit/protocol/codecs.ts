/** The two ways in which a game's messages are written; the room's protocol version says which one holds. */
import { decodeGameEnvelope, encodeGameEnvelope, isPlioMsg } from "./gameEnvelope";

export type Direction = "plioGameEvent" | "plioGameCommand" | "gameToServer" | "serverToGame";

export type Codec = {
  encode: (direction: Direction, message: object) => string;
  /** Undefined for a text that is no message of this direction. */
  decode: (direction: Direction, text: string) => unknown;
};

const isForServer = (direction: Direction) => direction === "gameToServer" || direction === "serverToGame";

const envelopeCodec: Codec = {
  encode: (direction, message) => encodeGameEnvelope({ [direction]: message }),
  decode: (direction, text) => {
    if (!isPlioMsg(text)) return undefined;
    return (decodeGameEnvelope(text) as Partial<Record<Direction, unknown>> | null)?.[direction];
  },
};

/** The app takes every text that begins with "{" for its own, so what is not for the app lies in a list. */
const jsonCodec: Codec = {
  encode: (direction, message) => JSON.stringify(isForServer(direction) ? [message] : message),
  decode: (direction, text) => {
    if (!text.startsWith(isForServer(direction) ? "[" : "{")) return undefined;
    const value: unknown = JSON.parse(text);
    return Array.isArray(value) ? value[0] : value;
  },
};

export const codecFor = (clientProtocolVersion: number): Codec =>
  clientProtocolVersion > 2 ? jsonCodec : envelopeCodec;

/** The server does not know a phone's version, and answers as it was asked. */
export const codecOf = (text: string): Codec => (isPlioMsg(text) ? envelopeCodec : jsonCodec);
