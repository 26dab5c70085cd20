import { logAnything } from "@/logging/logAnything";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { isOfKind } from "@/utils/isOfKind";
import { isRecord } from "@/utils/isRecord";
import { OrderedMap } from "@/utils/OrderedMap";
import { OrderedSet } from "@/utils/OrderedSet";
import { initialState } from "@/store/initialState";
import type { State } from "@/store/initialState";
import { persistedKeys, persistedVersion } from "./persistedKeys";
import { readSecrets } from "./secretFields";

type PlainRecord = Record<string, unknown>;
export type RestoredState = Partial<Record<(typeof persistedKeys)[number], PlainRecord>>;

/** Turns stored collections back into `OrderedMap` and `OrderedSet`, the inner ones first. */
const reviveFields = (record: PlainRecord): PlainRecord =>
  Object.fromEntries(Object.entries(record).map(([name, value]) => [name, revive(value)]));

const revive = (value: unknown): unknown => {
  if (!isRecord(value)) return value;
  const revived = reviveFields(value);
  if (revived._plioType === "PlioSet") return OrderedSet(revived.values as unknown[]);
  if (revived._plioType !== "PlioMap") return revived;
  const byId = revived.byId as PlainRecord;
  return OrderedMap((revived.allIds as (string | number)[]).map((key) => [key, byId[key]]));
};

/** After an update of the app only `persistedAcrossUpdates` is kept. Old versions called that slice "auth". */
const migrate = (record: PlainRecord): PlainRecord => {
  const { version = -1 } = (record._persist ?? {}) as { version?: number };
  return version < persistedVersion
    ? { persistedAcrossUpdates: record.persistedAcrossUpdates ?? record.auth }
    : record;
};

/** Does not log the error itself, because it may quote the user's data. */
const tellUnreadable = () =>
  logAnything("UNEXPECTED_EVENT", { action: "RESTORE_STATE", msg: "The stored state is unreadable" });

const readTexts = async (): Promise<[key: string, text: string][]> => {
  try {
    return Object.entries(JSON.parse((await keyValueStorage.getItem("root")) ?? "{}"));
  } catch {
    tellUnreadable();
    return [];
  }
};

const readSlice = ([key, text]: [string, string]) => {
  try {
    const slice: unknown = JSON.parse(text);
    return isRecord(slice) ? [[key, reviveFields(slice)]] : [];
  } catch {
    tellUnreadable();
    return [];
  }
};

/** Each slice is stored as a JSON text of its own, so that a broken one does not affect the others. */
const readSlices = async (): Promise<RestoredState> => {
  const slices = migrate(Object.fromEntries((await readTexts()).flatMap(readSlice)));
  return Object.fromEntries(persistedKeys.flatMap((key) => (slices[key] ? [[key, slices[key]]] : [])));
};

export const restoreState = async (): Promise<RestoredState> => {
  const slices = await readSlices();
  const secrets = await readSecrets(slices.persistedAcrossUpdates);
  const persistedAcrossUpdates: PlainRecord = { ...slices.persistedAcrossUpdates, ...secrets };
  // A backup brings this record to a new phone, but no tokens. There the user has not been asked yet.
  if (!secrets.userToken) delete persistedAcrossUpdates.notificationPermissionAsked;
  return { ...slices, persistedAcrossUpdates };
};

/** Keeps fields that actions have changed since the start, and ignores stored values of another type. */
export const mergeRestored = (restored: RestoredState, current: State): State => {
  const slices = persistedKeys.map((key) => {
    const [slice, defaults] = [current[key], initialState[key]] as [PlainRecord, PlainRecord];
    const untouched = Object.entries(restored[key] ?? {}).filter(
      ([field, value]) => slice[field] === defaults[field] && isOfKind(value, defaults[field]),
    );
    return [key, { ...slice, ...Object.fromEntries(untouched) }];
  });
  return { ...current, ...Object.fromEntries(slices) };
};
