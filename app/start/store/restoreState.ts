/** Reads the central state back from the device. */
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

/** Gives the collections among the fields their operations back, the inner ones first. */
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

/** After an update of the app only the values made for it survive; older versions called their slice "auth". */
const migrate = (record: PlainRecord): PlainRecord => {
  const { version = -1 } = (record._persist ?? {}) as { version?: number };
  return version < persistedVersion
    ? { persistedAcrossUpdates: record.persistedAcrossUpdates ?? record.auth }
    : record;
};

/** Without the error: it may quote what it stumbled over. */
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

/** Each slice lies in the record as a JSON text of its own: one that is broken takes no other along. */
const readSlices = async (): Promise<RestoredState> => {
  const slices = migrate(Object.fromEntries((await readTexts()).flatMap(readSlice)));
  return Object.fromEntries(persistedKeys.flatMap((key) => (slices[key] ? [[key, slices[key]]] : [])));
};

export const restoreState = async (): Promise<RestoredState> => {
  const slices = await readSlices();
  const secrets = await readSecrets(slices.persistedAcrossUpdates);
  const persistedAcrossUpdates: PlainRecord = { ...slices.persistedAcrossUpdates, ...secrets };
  // A new phone takes over the records of the old one, but no token, and has not asked its user anything yet.
  if (!secrets.userToken) delete persistedAcrossUpdates.notificationPermissionAsked;
  return { ...slices, persistedAcrossUpdates };
};

/** What an action has changed since the start is newer than what was stored, which another version may have written. */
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
