/** What people may write. The phone says so while somebody types, the server when the text arrives. */

export const MOST_CHARACTERS = {
  displayName: 15,
  groupName: 25,
  aboutMe: 140,
  message: 640,
  gameComment: 640,
};

/** The name as it is kept. */
export const cleanDisplayName = (text: string) => text.replace(/\s+/g, " ").trim();

/** What keeps a clean name from being taken. */
export const findDisplayNameFault = (name: string) => {
  if (name.length < 3) return "TOO_SHORT";
  if (name.length > MOST_CHARACTERS.displayName) return "TOO_LONG";
  // Latin letters with their accents, Cyrillic, digits and the blank.
  if (/[^A-Za-z0-9 \u00C0-\u024F\u0400-\u04FF]/.test(name)) return "SPECIAL_CHARACTERS";
  if (name.replace(/\D/g, "").length > 6) return "TOO_MANY_DIGITS";
  return undefined;
};
