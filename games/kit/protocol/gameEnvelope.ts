/** The text form that messages had first: a prefix, then the message under the name of its direction, in Base64. */
import { decodeBinary, encodeBinary } from "./binaryForm";

const PREFIX = "PLIO_MSG_V2;";

export const isPlioMsg = (value: unknown): value is string =>
  typeof value === "string" && value.startsWith(PREFIX);

export const encodeGameEnvelope = (envelope: object): string =>
  PREFIX + btoa(Array.from(encodeBinary(envelope), (byte) => String.fromCharCode(byte)).join(""));

/** For a text that has the prefix; fails for one that is broken behind it. */
export const decodeGameEnvelope = (text: string): unknown =>
  decodeBinary(Uint8Array.from(atob(text.slice(PREFIX.length)), (letter) => letter.charCodeAt(0)));
