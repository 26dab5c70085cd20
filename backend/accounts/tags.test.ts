/*
 * Checks the lookup of a typed tag against users made up for it, then the letters of newly created
 * tags. No backend has to run.
 */
import { createTag, findByTag } from "./tags";
import { makeUser } from "./makeUser";

const owner = (userTag: string) => makeUser({ id: 0, useNewOnboarding: true, userTag });

it("finds people by a misread tag, but prefers an exact match", () => {
  const [older, twin, newer] = [owner("O8ZQGVBD"), owner("082060B0"), owner("082060Y0")];
  const users = [older, twin, newer];
  // Simplified, the first user's tag becomes 08206U80; 0820GU80 has no exact match, but becomes
  // the same.
  for (const [typed, found] of [
    ["O8ZQGVBD", older],
    ["o8zqgvbd", older],
    ["0820GU80", older],
    ["O82O6OBO", twin],
    ["D8ZQGQYD", newer],
    ["08206090", undefined],
  ] as const)
    expect(findByTag(users, typed)).toBe(found);
});

it("creates tags without letters that look alike", () => {
  // 4000 random letters practically guarantee that each of the eleven appears.
  const letters = new Set(Array.from({ length: 500 }, createTag).join(""));
  const found = [...letters].map((letter) => findByTag([...letters].map(owner), letter)?.userTag);
  expect(found).toEqual([...letters]);
  for (const pair of ["0O", "0D", "0Q", "8B", "2Z", "6G", "UV"])
    expect([...pair].filter((letter) => letters.has(letter))).toHaveLength(1);
});
