import { randomInt } from "node:crypto";
import type { User } from "../state/model";

/** Letters that are easily misread, each with the one that it looks like. Only older tags contain them. */
const lookalikes: Record<string, string> = { B: "8", D: "0", G: "6", O: "0", Q: "0", V: "U", Z: "2" };
const TAG_LETTERS = "02689CJLPRUY";

export const createTag = () =>
  Array.from({ length: 8 }, () => TAG_LETTERS[randomInt(TAG_LETTERS.length)]).join("");

const simplify = (tag: string) => tag.replace(/[BDGOQVZ]/g, (letter) => lookalikes[letter]!);

/** Finds the tag as it was typed or, if there is none, one that differs only by letters that look alike. */
export const findByTag = (users: readonly User[], typed: string): User | undefined => {
  const tag = typed.toUpperCase();
  const simple = simplify(tag);
  return (
    users.find(({ userTag }) => userTag === tag) ?? users.find(({ userTag }) => simplify(userTag) === simple)
  );
};
