import { Refusal } from "../server/refusal";

/** Latin letters with their accents, Cyrillic, digits and the blank. */
const ALLOWED = /^[A-Za-z0-9 \u00c0-\u024f\u0400-\u04ff]{3,15}$/;
const MOST_DIGITS = 6;

/** The name as it is kept; a name that breaks the rules is refused. */
export const cleanDisplayName = (name: string | null): string => {
  const clean = (name ?? "").replace(/\s+/g, " ").trim();
  if (!ALLOWED.test(clean) || clean.replace(/\D/g, "").length > MOST_DIGITS)
    throw new Refusal("USER_DISPLAY_NAME_INVALID");
  return clean;
};
