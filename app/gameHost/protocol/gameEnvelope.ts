/**
 * The older way of writing a message, which the app and the games share: a prefix, then the message under the name of
 * its direction, as MessagePack in Base64.
 */
import { decode, encode } from "@msgpack/msgpack";

const PREFIX = "PLIO_MSG_V2;";
const DEEPEST = 25;

export type GameEnvelope = {
  plioGameEvent?: unknown;
  plioGameCommand?: unknown;
  gameToServer?: unknown;
  serverToGame?: unknown;
};

export const isPlioMsg = (value: unknown): value is string =>
  typeof value === "string" && value.startsWith(PREFIX);

export const encodeGameEnvelope = (envelope: GameEnvelope): string => {
  const bytes = encode(envelope, { maxDepth: DEEPEST, ignoreUndefined: true });
  return PREFIX + btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(""));
};

/** For a text that has the prefix; fails for one that is broken behind it. */
export const decodeGameEnvelope = (text: string) =>
  decode(Uint8Array.from(atob(text.slice(PREFIX.length)), (letter) => letter.charCodeAt(0))) as GameEnvelope;
