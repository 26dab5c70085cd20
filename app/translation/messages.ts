/**
 * Compiles and fills messages. A message id is an English text with placeholders like `{name}` and plurals like
 * `{amount, plural, one {# gem} other {# gems}}`. There is no quoting or escaping.
 */
import { formatNumber } from "./numberFormats";
import type { PluralRule } from "./pluralRules";

type Piece = string | [name: string] | [name: string, type: "plural", cases: Record<string, Message>];
export type Message = string | Piece[];
export type Messages = Record<string, Message>;
export type Values = Record<string, string | number>;

const closingBrace = (text: string, opening: number): number => {
  let depth = 0;
  for (let i = opening; i < text.length; i++) {
    if (text[i] === "{") depth++;
    else if (text[i] === "}" && --depth === 0) return i;
  }
  return -1;
};

const parseCases = (text: string): Record<string, Message> | null => {
  const cases: Record<string, Message> = {};
  let rest = text.trim();
  while (rest) {
    const category = /^(\w+)\s*\{/.exec(rest);
    const end = category ? closingBrace(rest, category[0].length - 1) : -1;
    if (!category || end < 0) return null;
    cases[category[1]!] = compile(rest.slice(category[0].length, end), true);
    rest = rest.slice(end + 1).trim();
  }
  return "other" in cases ? cases : null;
};

const parseBraces = (text: string): Piece | null => {
  if (/^\w+$/.test(text)) return [text];
  const choice = /^(\w+),\s*plural,([\s\S]*)$/.exec(text);
  const cases = choice && parseCases(choice[2]!);
  return cases ? [choice[1]!, "plural", cases] : null;
};

const compile = (text: string, inCase: boolean): Message => {
  if (!text.includes("{") && !inCase) return text;
  const pieces: Piece[] = [];
  let run = "";
  const endRun = () => {
    if (run) pieces.push(run);
    run = "";
  };
  for (let i = 0; i < text.length; i++) {
    const end = text[i] === "{" ? closingBrace(text, i) : -1;
    const piece = end < 0 ? null : parseBraces(text.slice(i + 1, end));
    if (piece) {
      endRun();
      pieces.push(piece);
      i = end;
    } else if (inCase && text[i] === "#") {
      endRun();
      pieces.push("#");
    } else run += text[i];
  }
  endRun();
  const [only] = pieces;
  return pieces.length === 0 || (pieces.length === 1 && typeof only === "string" && only !== "#")
    ? text
    : pieces;
};

/** Braces that are neither a placeholder nor a plural stay as they are, because ids can come from the server. */
export const compileMessage = (id: string): Message => compile(id, false);

type Language = { code: string; plurals: PluralRule };

/** A placeholder without a value stays as it is: it may be ordinary text in braces. */
export const fillMessage = (message: Message, values: Values, language: Language): string => {
  const fillPiece = (piece: Piece, count?: number): string => {
    if (piece === "#" && count !== undefined) return formatNumber(count, language.code);
    if (typeof piece === "string") return piece;
    const [name, , cases] = piece;
    const value = Object.hasOwn(values, name) ? values[name] : undefined;
    if (!cases) return String(value ?? `{${name}}`);
    const number = Number(value);
    return fill(cases[language.plurals(number)] ?? cases.other ?? "", number);
  };
  const fill = (part: Message, count?: number): string =>
    typeof part === "string" ? part : part.map((piece) => fillPiece(piece, count)).join("");
  return fill(message);
};
