import { hasPersonalInfo } from "./hasPersonalInfo";

it.each([
  ["Write to ada.l+games@example.org!", true],
  ["Call +353 (1) 234-5678", true],
  ["See you @home. 10 + 10 = 20", false],
  ["a@b.c", false],
  // Takes minutes with a pattern that begins anew at every character.
  ["a".repeat(1_000_000), false],
])("recognizes e-mail addresses and phone numbers: %.40s", (text, expected) => {
  expect(hasPersonalInfo(text)).toBe(expected);
});
