import { errorParser } from "./errorParser";

it.each([
  ["[halvo][A][B] Try later", ["A", "B"], "Try later"],
  ["GraphQL error: [halvo][A] Hello", ["A"], "Hello"],
  ["[halvo] [A] msg", [], "[A] msg"],
  ["[halvo][A] [B]  ok", ["A", "B"], "ok"],
  ["[halvo][A][A]", ["A"], undefined],
  ["[halvo][A]x", ["A"], undefined],
  ["[halvo][A [B] m", [], "[A [B] m"],
  ["[halvo][A", [], "[A"],
  ["[halvo][]", [""], undefined],
  ["x[halvo][A] msg[halvo][B] n", ["A"], "msg"],
  ["no marker", [], undefined],
  ["", [], undefined],
  [{ err: "[halvo][A]" }, [], undefined],
])("%j", (text, codes, msg) => {
  const parsed = errorParser(text);
  expect([parsed.codes.toArray(), parsed.msg]).toEqual([codes, msg]);
});
