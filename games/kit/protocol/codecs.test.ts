import { codecFor, codecOf } from "./codecs";

const message = { type: "MOVE", move: [0, -1, 17.5, 2 ** 40, true, null, "Größe 🐌 ".repeat(9)] };

it.each([0, 2, 3])("protocol %d keeps the room server's messages apart from the app's", (version) => {
  const codec = codecFor(version);
  const toServer = codec.encodeGameToServer(message);
  expect(codecOf(toServer)).toBe(codec);
  expect(toServer).toMatch(/^[^{]/);
  expect(codec.decodeGameToServer(toServer)).toEqual(message);

  const toGame = codec.encodeServerToGame(message);
  expect(codec.decodeServerToGame(toGame)).toEqual(message);
  expect(codec.decodeServerToGame(codec.encodeClientToGame({ type: "DISCONNECTED" }))).toBeUndefined();
});
