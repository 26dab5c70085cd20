/** Code points in upper-case hexadecimal, without leading zeros, joined by "-". */
export const utf16FromChar = (text: string): string =>
  Array.from(text, (char) => char.codePointAt(0)!.toString(16).toUpperCase()).join("-");
