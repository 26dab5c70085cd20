/** The two protocols for a game's messages. The page's address says which one to use. */
import { GameEnvelopeCodec, LAST_ENVELOPE_VERSION } from "../../../app/gameHost/protocol/GameEnvelopeCodec";
import { GameJsonCodec } from "../../../app/gameHost/protocol/GameJsonCodec";

/** A text that begins with "{" is taken for a message to the app, so messages to the server are put in a list. */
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

/** The server does not know a phone's version, so it answers in the protocol of the question. */
export const codecOf = (text: string): Codec =>
  GameEnvelopeCodec.isPlioMsg(text) ? GameEnvelopeCodec : jsonCodec;
