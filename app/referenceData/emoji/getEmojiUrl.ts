import { httpAddress, zobleHost } from "@/config/stage";
import { emojiToUnifiedMap } from "./emojiCodes";

/** Characters that only emoji use. Emoji with ordinary characters, such as keycaps, are all in the table. */
const EMOJI_ONLY =
  /^(?:[\u{A9}\u{AE}\u{203C}-\u{2BFF}\u{3030}\u{303D}\u{3297}\u{3299}\u{1F000}-\u{1FBFF}\u{E0020}-\u{E007F}]|\u{200D}|\u{FE0F})+$/u;

const makeCode = (text: string) =>
  Array.from(text, (char) => char.codePointAt(0)!.toString(16).toUpperCase().padStart(4, "0")).join("-");

/** A group's icon from the server may be an emoji that is newer than the app's table, or no emoji at all. */
const getCode = (text: string) =>
  emojiToUnifiedMap.get(text) ?? (EMOJI_ONLY.test(text) ? makeCode(text) : null);

export const getEmojiUrlOfCode = (unified: string, size: number): string =>
  httpAddress(zobleHost, `/emoji/${unified}.${size}.png?v=1`);

/** The address of an emoji's picture; null for a text that is no emoji. */
export const getEmojiUrl = (emoji: string, size: number): string | null => {
  const code = getCode(emoji);
  return code && getEmojiUrlOfCode(code, size);
};
