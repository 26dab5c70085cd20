import { codecFor, codecOf, type Direction } from "./codecs";
import { decodeBinary, encodeBinary } from "./binaryForm";
import { decodeGameEnvelope } from "./gameEnvelope";

const directions: Direction[] = ["plioGameEvent", "plioGameCommand", "gameToServer", "serverToGame"];

const message = {
  type: "INIT",
  gameId: 7,
  big: 1_712_312,
  all: [0, -1, -32, -33, 127, 128, 17.5, 2 ** 32, -(2 ** 40), true, false, null],
  text: "Größe 🐌 ".repeat(9),
  many: Object.fromEntries(Array.from({ length: 40 }, (_, index) => [`player${index}`, { index }])),
};

it.each([0, 2, 3])("carries every message in protocol %d, each in its own direction", (version) => {
  const codec = codecFor(version);
  for (const direction of directions) {
    const text = codec.encode(direction, message);
    expect(codec.decode(direction, text)).toEqual(message);
    expect(codecOf(text)).toBe(codec);
    for (const other of directions.filter((name) => name !== direction)) {
      // Both of the app's directions look alike in the newer protocol, and so do both of the server's.
      const isAlike = version > 2 && directions.indexOf(other) >> 1 === directions.indexOf(direction) >> 1;
      expect(codec.decode(other, text)).toEqual(isAlike ? message : undefined);
    }
  }
});

it("writes what the app and the room server tell apart", () => {
  expect(codecFor(3).encode("plioGameEvent", { type: "INIT" })).toBe('{"type":"INIT"}');
  expect(codecFor(3).encode("gameToServer", { type: "SYNC" })).toMatch(/^[^{]/);
  const text = codecFor(2).encode("gameToServer", { type: "SYNC" });
  expect(text).toMatch(/^PLIO_MSG_V2;[A-Za-z0-9+/]+=*$/);
  expect(decodeGameEnvelope(text)).toEqual({ gameToServer: { type: "SYNC" } });
});

it("refuses values that lie too deep, and bytes that are no value", () => {
  const nest = (levels: number): unknown => (levels === 1 ? [] : [nest(levels - 1)]);
  expect(decodeBinary(encodeBinary(nest(25)))).toEqual(nest(25));
  expect(() => encodeBinary(nest(26))).toThrow();
  expect(() => decodeBinary(new Uint8Array(26).fill(0x91))).toThrow();

  const whole = encodeBinary(message);
  for (const length of [0, 1, 20, whole.length - 1])
    expect(() => decodeBinary(whole.slice(0, length))).toThrow();
  expect(() => decodeBinary(Uint8Array.of(...whole, 0))).toThrow();
  expect(() => decodeBinary(Uint8Array.of(0xc1))).toThrow();
  expect(() => decodeBinary(Uint8Array.of(0x81, 1, 1))).toThrow();
  expect(() => decodeBinary(Uint8Array.of(0xdd, 255, 255, 255, 255))).toThrow();
});

it("takes no field for what a record inherits", () => {
  const decoded = decodeBinary(encodeBinary(JSON.parse('{"__proto__": {"isAdmin": true}}'))) as {
    isAdmin?: true;
  };
  expect(decoded.isAdmin).toBeUndefined();
});
