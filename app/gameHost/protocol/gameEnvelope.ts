/**
 * The older message format: a prefix, then a Base64 text with the message as MessagePack, in a field that names its
 * direction. Published games use it too.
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

/** The text must have the prefix. Throws if the rest is broken. */
export const decodeGameEnvelope = (text: string) =>
  decode(Uint8Array.from(atob(text.slice(PREFIX.length)), (letter) => letter.charCodeAt(0))) as GameEnvelope;
