import type { LogCategory } from "@/logging/logAnything";

/** What a machine has to say about an event. */
export type MachineLogRecord = {
  category: LogCategory;
  msg: string;
  err?: unknown;
  roomId?: number;
  roommateId?: number;
  connectionId?: number;
  event?: unknown;
};

/** The first visit of a state that somebody watches. */
export type StateLogRecord = {
  action: string;
  msg: string;
  roomId?: number;
  connectionId?: number;
  info: Record<string, unknown>;
};

export type MachineLog = (record: MachineLogRecord) => void;
export type StateLog = (record: StateLogRecord) => void;
