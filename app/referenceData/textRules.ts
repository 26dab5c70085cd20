/** Limits for texts that users write. The phone checks them while the user types, and the server again. */

export const MOST_CHARACTERS = {
  displayName: 15,
  groupName: 25,
  aboutMe: 140,
  message: 640,
  gameComment: 640,
};

/** The form in which a name is checked and stored. */
export const cleanDisplayName = (text: string) => text.replace(/\s+/g, " ").trim();

/** The reason why a name is not allowed, if there is one. Expects a name from `cleanDisplayName`. */
export const findDisplayNameFault = (name: string) => {
  if (name.length < 3) return "TOO_SHORT";
  if (name.length > MOST_CHARACTERS.displayName) return "TOO_LONG";
  // Allowed are Latin letters, also with accents, Cyrillic letters, digits and spaces.
  if (/[^A-Za-z0-9 \u00C0-\u024F\u0400-\u04FF]/.test(name)) return "SPECIAL_CHARACTERS";
  if (name.replace(/\D/g, "").length > 6) return "TOO_MANY_DIGITS";
  return undefined;
};
