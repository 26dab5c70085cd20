import type { JsonRecord } from "../server/answers";
import { Refusal } from "../server/refusal";
import type { Parts } from "../parts";

/** One REST call: its body, and the token that came with it. */
export type Call = { parts: Parts; body: JsonRecord; token: string };

/** Returns the body of the answer; nothing counts as an empty record. */
export type Handler = (call: Call) => Promise<object | void> | object | void;

export const readText = (body: JsonRecord, name: string, { max = 1000 } = {}): string => {
  const value = body[name];
  if (typeof value !== "string" || !value || value.length > max)
    throw new Refusal("INVALID_REQUEST", { text: `"${name}" must be a text of 1 to ${max} characters` });
  return value;
};

/** Absent, null and empty are the same for fields that may be missing. */
export const readOptionalText = (body: JsonRecord, name: string): string | null =>
  body[name] ? readText(body, name) : null;
