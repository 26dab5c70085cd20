/*
 * Tests compiling by itself, which turns an id into plain text or a list of pieces, and then
 * compiling and filling in sequence, with English plurals.
 */
import { compileMessage, fillMessage } from "./messages";
import { oneForOne } from "./pluralRules";

const GEMS = "{amount, plural, one {# gem} two {# gems} few {# gems} many {# gems} other {# gems}}";
const UNINVITED =
  "{0, plural, one {{names} is not your friend.} other {{names} are not your friends. {count} left}}";

// A placeholder becomes an array of one name, which tells it from literal text. `#` is a piece of
// its own only inside a plural case.
test.each([
  ["About Me", "About Me"],
  ["About {0}", ["About ", ["0"]]],
  ["{0}'s room", [["0"], "'s room"]],
  ["Is +{extension}{phone} yours?", ["Is +", ["extension"], ["phone"], " yours?"]],
  [
    GEMS,
    [
      [
        "amount",
        "plural",
        {
          one: ["#", " gem"],
          two: ["#", " gems"],
          few: ["#", " gems"],
          many: ["#", " gems"],
          other: ["#", " gems"],
        },
      ],
    ],
  ],
  [
    "{n, plural, one {You & # other joined} other {All}} #1",
    [["n", "plural", { one: ["You & ", "#", " other joined"], other: "All" }], " #1"],
  ],
  ["Happy :{ and {not a place} {}", "Happy :{ and {not a place} {}"],
])("%s compiles", (id, compiled) => expect(compileMessage(id)).toEqual(compiled));

// Values are inserted as they are, so braces and `#` in them are not read again. `constructor`
// shows that names which objects inherit do not count as values.
test.each([
  [GEMS, { amount: 1 }, "1 gem"],
  [GEMS, { amount: 0 }, "0 gems"],
  [GEMS, { amount: 1500 }, "1,500 gems"],
  [UNINVITED, { 0: 1, names: "Ann" }, "Ann is not your friend."],
  [UNINVITED, { 0: 2, names: "Ann, Bo", count: 3 }, "Ann, Bo are not your friends. 3 left"],
  ["{0}'s room", { 0: "{1} \\u0041 #" }, "{1} \\u0041 #'s room"],
  ["Text with {constructor}", {}, "Text with {constructor}"],
])("%s is filled with %p", (id, values, text) =>
  expect(fillMessage(compileMessage(id), values, { code: "en", plurals: oneForOne })).toBe(text),
);
