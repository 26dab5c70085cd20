/** The two ways in which a game's messages are written; the page's address says which one holds. */
import { GameEnvelopeCodec, LAST_ENVELOPE_VERSION } from "../../../app/gameHost/protocol/GameEnvelopeCodec";
import { GameJsonCodec } from "../../../app/gameHost/protocol/GameJsonCodec";

/** The app takes every text that begins with "{" for its own, so what is not for the app lies in a list. */
const wrap = (message: object) => JSON.stringify([message]);
const unwrap = (text: string): unknown => (text.startsWith("[") ? JSON.parse(text)[0] : undefined);

const jsonCodec = {
  ...GameJsonCodec,
  encodeGameToServer: wrap,
  encodeServerToGame: wrap,
  decodeGameToServer: unwrap,
  decodeServerToGame: unwrap,
};

export type Codec = typeof jsonCodec;

export const codecFor = (clientProtocolVersion: number): Codec =>
  clientProtocolVersion > LAST_ENVELOPE_VERSION ? jsonCodec : GameEnvelopeCodec;

/** The server does not know a phone's version, and answers as it was asked. */
export const codecOf = (text: string): Codec =>
  GameEnvelopeCodec.isPlioMsg(text) ? GameEnvelopeCodec : jsonCodec;
