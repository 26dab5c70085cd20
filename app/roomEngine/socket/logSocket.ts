/*
 * Turns a socket's record into an entry of the app's log, with the socket's name as the action and
 * its level translated into a log category.
 */
import { logAnything, type LogCategory } from "@/logging/logAnything";
import { redact } from "@/logging/redact";
import type { SocketLogRecord } from "./socketTypes";

const categories: Record<SocketLogRecord["level"], LogCategory> = {
  INFO: "INFO",
  WARN: "UNEXPECTED_EVENT",
  ERR: "UNKNOWN_EVENT",
};

export const logSocket = ({ name, msg, level, info, err }: SocketLogRecord, roomId?: number) =>
  // Redacted, because signalling holds people's network addresses.
  logAnything(categories[level], { action: name, msg, info: redact(info), err, roomId });
