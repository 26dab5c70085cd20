/*
 * Checks both codecs by sending messages through them and back, and the envelope codec also for
 * its exact text, its sorting of messages, its memory of the last text and its limit on depth. The
 * real MessagePack decoder runs behind a counting mock that all tests share.
 */
import * as msgpack from "@msgpack/msgpack";
import { encodeGameEnvelope } from "./gameEnvelope";
import { GameEnvelopeCodec } from "./GameEnvelopeCodec";
import { GameJsonCodec } from "./GameJsonCodec";
import type { GameCommand } from "./messages";

jest.mock("@msgpack/msgpack", () => {
  const real = jest.requireActual<typeof msgpack>("@msgpack/msgpack");
  return { ...real, decode: jest.fn(real.decode) };
});

/**
 * Has letters beyond Latin-1, which `btoa` alone would refuse, and a number too large for 32 bits.
 */
const event = { type: "INFO", gameId: 7, msg: "Größe 🐌", data: { all: [0, -1, 17.5, 2 ** 40, true, null] } };
const command: GameCommand = { type: "setForceMuteStatus", muted: true };

it("both codecs decode what they have encoded", () => {
  for (const codec of [GameEnvelopeCodec, GameJsonCodec]) {
    expect(codec.decodeGameToClient(codec.encodeGameToClient(event))).toEqual(event);
    expect(codec.decodeClientToGame(codec.encodeClientToGame(command))).toEqual(command);
  }
  expect(GameJsonCodec.encodeClientToGame(command)).toBe('{"type":"setForceMuteStatus","muted":true}');
  // Published games rely on exactly this text.
  expect(GameEnvelopeCodec.encodeClientToGame({ type: "DISCONNECTED" })).toBe(
    "PLIO_MSG_V2;ga9wbGlvR2FtZUNvbW1hbmSBpHR5cGWsRElTQ09OTkVDVEVE",
  );
});

it("tells the app's messages from the room server's", () => {
  const { isClientMessage, decodeGameToClient, encodeClientToGame } = GameEnvelopeCodec;
  expect(isClientMessage(GameEnvelopeCodec.encodeGameToClient(event))).toBe(true);
  expect(isClientMessage(GameEnvelopeCodec.encodeGameToServer(event))).toBe(false);
  expect(isClientMessage("hello")).toBe(false);
  // A command counts as the app's message, yet reading it as an event gives nothing.
  expect(isClientMessage(encodeClientToGame(command))).toBe(true);
  expect(decodeGameToClient(encodeClientToGame(command))).toBeUndefined();
  // This byte is MessagePack's nil, so decoding succeeds with null, and looking for fields in it
  // throws.
  expect(() => isClientMessage(`PLIO_MSG_V2;${btoa("\u00c0")}`)).toThrow();
});

it("decodes a text once when it is read twice, and a broken text never returns the message before it", () => {
  const decode = jest.mocked(msgpack.decode);
  const good = GameEnvelopeCodec.encodeGameToClient({ type: "INIT", gameId: 1 });
  // Forgets the calls of earlier tests. `good` has only been encoded so far, so its first reading
  // must decode.
  decode.mockClear();
  GameEnvelopeCodec.isClientMessage(good);
  GameEnvelopeCodec.decodeGameToClient(good);
  expect(decode).toHaveBeenCalledTimes(1);
  // One is not Base64, one announces a map entry that never comes, and one is cut short. Each is
  // read twice, because a text noted as read before its decoding failed would return the earlier
  // message the second time.
  for (const broken of ["PLIO_MSG_V2;!", `PLIO_MSG_V2;${btoa("\u0081")}`, good.slice(0, -8)])
    for (const _time of [1, 2]) expect(() => GameEnvelopeCodec.decodeGameToClient(broken)).toThrow();
  expect(GameEnvelopeCodec.decodeGameToClient(good)).toMatchObject({ type: "INIT" });
  for (const broken of ["{", "", undefined]) expect(GameJsonCodec.decodeGameToClient(broken)).toBeUndefined();
});

it("refuses to encode values that are nested too deeply", () => {
  // `nest(1)` is an empty array, and each further level puts one more array around it.
  const nest = (levels: number): unknown => (levels === 1 ? [] : [nest(levels - 1)]);
  // The envelope is itself the first level, so 24 arrays reach depth 25, which is still allowed,
  // and 25 arrays reach 26.
  expect(() => encodeGameEnvelope({ gameToServer: nest(24) })).not.toThrow();
  expect(() => encodeGameEnvelope({ gameToServer: nest(25) })).toThrow();
});
