import { hasPersonalInfo } from "./hasPersonalInfo";

it.each([
  ["Write to ada.l+games@example.org!", true],
  ["Call +353 (1) 234-5678", true],
  ["See you @home. 10 + 10 = 20", false],
  ["a@b.c", false],
  // Takes minutes where every letter is looked at again and again.
  ["a".repeat(1_000_000), false],
])("tells an address and a number from other texts: %.40s", (text, expected) => {
  expect(hasPersonalInfo(text)).toBe(expected);
});
