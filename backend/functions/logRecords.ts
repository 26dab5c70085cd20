/** The newest log records that phones have sent, for the makers of the app. */
import type { JsonRecord } from "../server/answers";

const KEPT_RECORDS = 2000;
/**
 * Counted on the records' JSON, in JavaScript characters and not in bytes.
 */
const KEPT_CHARACTERS = 32 * 1024 * 1024;

type KeptRecord = { receivedAt: string; userId: number | null; record: JsonRecord };

export type LogRecords = {
  add: (record: JsonRecord, userId: number | null) => void;
  /** Newest first. */
  list: () => KeptRecord[];
  clear: () => void;
};

export const createLogRecords = (): LogRecords => {
  let kept: { entry: KeptRecord; size: number }[] = [];
  // Sum of the sizes in `kept`; each change of the list has to change it too.
  let characters = 0;
  return {
    add: (record, userId) => {
      const size = JSON.stringify(record).length;
      kept.push({ entry: { receivedAt: new Date().toISOString(), userId, record }, size });
      characters += size;
      // Drops the oldest until both limits hold: the 2001st record pushes out the first. The
      // newest stays even if it is too big alone.
      while (kept.length > 1 && (kept.length > KEPT_RECORDS || characters > KEPT_CHARACTERS))
        characters -= kept.shift()?.size ?? 0;
    },
    list: () => kept.map(({ entry }) => entry).reverse(),
    clear: () => {
      kept = [];
      characters = 0;
    },
  };
};
