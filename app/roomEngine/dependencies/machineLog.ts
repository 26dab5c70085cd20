import type { LogCategory } from "@/logging/logAnything";

/** A log record of a machine. */
export type MachineLogRecord = {
  category: LogCategory;
  msg: string;
  err?: unknown;
  roomId?: number;
  roommateId?: number;
  connectionId?: number;
  event?: unknown;
};

/** A log record for the first time that a machine enters a certain state. */
export type StateLogRecord = {
  action: string;
  msg: string;
  roomId?: number;
  connectionId?: number;
  info: Record<string, unknown>;
};

export type MachineLog = (record: MachineLogRecord) => void;
export type StateLog = (record: StateLogRecord) => void;
