import { wendleVersion } from "@/config/stage";
import { getDeviceId } from "@/platform/getDeviceId";
import type { LogCategory } from "./logAnything";
import { redact } from "./redact";

export type LogRecord = {
  clientOccurredAt: string;
  clientVersion: string;
  clientLanguage: string | null;
  deviceId: string;
  level: number;
  [field: string]: unknown;
};

const levels: Partial<Record<string, number>> = { UNKNOWN_EVENT: 50, UNEXPECTED_EVENT: 40 };

const LONGEST_FIELD = 2000;

/** Cuts long fields: what roommates, games and servers send can have any length, and the user pays for the data. */
const shorten = (fields: Record<string, unknown>) =>
  Object.fromEntries(
    Object.entries(fields).map(([name, field]) => {
      const text = typeof field === "string" ? field : (JSON.stringify(field) ?? "");
      const isLong = text.length > LONGEST_FIELD;
      return [name, isLong ? `${text.slice(0, LONGEST_FIELD)}… (of ${text.length})` : field];
    }),
  );

/** A record as the logging service expects it. Fields of the payload replace the general ones. */
export const buildLogRecord = (
  category: LogCategory,
  payload: Record<string, unknown>,
  clientLanguage: string | null = null,
  isWhole = false,
): LogRecord => {
  // An exception has no fields of its own that JSON would keep.
  const err = payload.err instanceof Error ? { msg: String(payload.err) } : payload.err;
  const fields = redact({ ...payload, err });
  return {
    clientOccurredAt: new Date().toISOString(),
    clientVersion: wendleVersion,
    clientLanguage,
    deviceId: getDeviceId(),
    level: levels[category] ?? 30,
    ...(isWhole ? fields : shorten(fields)),
  };
};
