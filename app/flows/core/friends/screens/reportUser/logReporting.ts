/*
 * Logs the events of reporting a user at INFO level, under one shared action name.
 */
import { logAnything } from "@/logging/logAnything";

export const logReporting = (msg: string, info?: object) =>
  logAnything("INFO", { action: "REPORT_USER", msg, info });
