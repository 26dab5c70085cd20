/**
 * The error text of the server: "[halvo]", one or more codes in brackets, then perhaps a message for the user:
 * "[halvo][ROOM_IS_FULL] This room is full".
 */
import { OrderedSet } from "@/utils/OrderedSet";

type ParsedError = { codes: OrderedSet<string>; msg?: string };

const MARKER = "[halvo]";

export const errorParser = (text: unknown): ParsedError => {
  let rest = typeof text === "string" ? (text.split(MARKER)[1] ?? "") : "";
  const codes: string[] = [];
  while (rest.startsWith("[")) {
    rest = rest.trimEnd();
    const end = rest.indexOf("]");
    const nextCode = rest.indexOf("[", 1);
    if (end < 0 || (nextCode >= 0 && nextCode < end)) break;
    codes.push(rest.slice(1, end).trim());
    rest = rest.slice(end + 1).trim();
  }
  const msg = rest.trim();
  return { codes: OrderedSet([...new Set(codes)]), msg: msg.length >= 2 ? msg : undefined };
};
