import { lazily } from "@/utils/lazily";
import { letters } from "./letters";

export const MOST_CHARACTERS = 25;

const allowed = lazily(() => {
  const beyondAscii = letters.replace(/[0-9a-f]+/g, "\\u{$&}").replace(/\s/g, "");
  return new RegExp(`^[ -&(-,.0-9?-Za-z€${beyondAscii}]*$`, "u");
});

/** Letters, numbers and a few signs. Accents that were typed as signs of their own are none of them. */
export const hasValidCharacters = (name: string) => allowed.test(name);
