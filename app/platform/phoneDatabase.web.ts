/*
 * Stores records by key in the browser's IndexedDB, in a few separate stores. Each function opens
 * its own transaction on one shared connection, and the writing ones wait until that transaction
 * is complete. The first use after an installation empties the stores before anything is read or
 * written.
 */
import { isJustInstalled } from "./launch.web";

const STORES = ["values", "secrets", "keys"] as const;
type StoreName = (typeof STORES)[number];

const settled = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

/**
 * A request can succeed and its transaction still be aborted, so writers wait for the transaction
 * and not for the request.
 */
const finished = (transaction: IDBTransaction) =>
  new Promise<void>((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = transaction.onerror = () => reject(transaction.error);
  });

const openDatabase = async () => {
  const request = indexedDB.open("phone", 1);
  // Runs only when the browser has no database of this version yet. A name added to STORES
  // therefore also needs a higher version number above.
  request.onupgradeneeded = () => STORES.forEach((name) => request.result.createObjectStore(name));
  const database = await settled(request);
  if (isJustInstalled) {
    // Callers get the database only after this has finished, so the clearing cannot remove what
    // they write.
    const transaction = database.transaction(STORES, "readwrite");
    STORES.forEach((name) => transaction.objectStore(name).clear());
    await finished(transaction);
  }
  return database;
};

let opened: Promise<IDBDatabase> | undefined;

const openStore = async (name: StoreName, mode: IDBTransactionMode) => {
  // The promise is kept, not the database, so calls made during the opening share it and the
  // stores are cleared once. A transaction closes by itself when idle, so callers must make their
  // requests without waiting for other work.
  const transaction = (await (opened ??= openDatabase())).transaction(name, mode);
  return { store: transaction.objectStore(name), transaction };
};

export const readRecord = async <Value>(name: StoreName, key: string): Promise<Value | undefined> =>
  settled((await openStore(name, "readonly")).store.get(key));

/** Settles when the value is safely stored. */
export const writeRecord = async (name: StoreName, key: string, value: unknown): Promise<void> => {
  const { store, transaction } = await openStore(name, "readwrite");
  store.put(value, key);
  await finished(transaction);
};

export const removeRecord = async (name: StoreName, key: string): Promise<void> => {
  const { store, transaction } = await openStore(name, "readwrite");
  store.delete(key);
  await finished(transaction);
};

/** If there is a value already, keeps and returns that: two tabs may call this at the same time. */
export const writeFirstRecord = async <Value>(name: StoreName, key: string, value: Value): Promise<Value> => {
  const { store, transaction } = await openStore(name, "readwrite");
  // Reading and writing share one transaction. Writing transactions on the same store run one
  // after the other, so a second tab finds the value of the first.
  const present: Value | undefined = await settled(store.get(key));
  if (present === undefined) store.put(value, key);
  await finished(transaction);
  return present ?? value;
};
