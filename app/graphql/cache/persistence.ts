/** The cache survives the app: one snapshot on the device, written whenever the app goes to the background. */
import { InMemoryCache, type NormalizedCacheObject } from "@apollo/client/cache";
import { useEffect, useState } from "react";
import { getUserToken, whenUserLeaves } from "@/api/userLeft";
import { logAnything } from "@/logging/logAnything";
import { isSecret } from "@/logging/redact";
import { onAppStateChange } from "@/platform/appState";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { makeQueue } from "@/utils/makeQueue";
import { cache } from "./cache";
import { cutMsgLists } from "./msgLists";

const SNAPSHOT = "gqlCache";

/**
 * The storage lies open on the device: the address of a room and its relays stay in memory. They hang on the root
 * alone, so the thousands of other records need no look.
 */
const withoutSecrets = (snapshot: NormalizedCacheObject): NormalizedCacheObject => {
  const drop = (name: string, value: unknown) => (isSecret(name, value) ? undefined : value);
  const roots = Object.entries(snapshot).filter(([id]) => id.startsWith("ROOT_"));
  const cleaned = JSON.parse(JSON.stringify(Object.fromEntries(roots), drop));
  return { ...snapshot, ...cleaned };
};

/**
 * Nothing in the cache expires, and Android gives back no more than 2 MB at once: what no answer leads to any more,
 * such as the messages that newer ones have pushed out of a list, would outgrow that within weeks. So would records
 * that were written by themselves, which the cache holds on to.
 */
const withoutStrays = ({ __META, ...snapshot }: NormalizedCacheObject): NormalizedCacheObject => {
  const copy = new InMemoryCache().restore(cutMsgLists(snapshot));
  copy.gc();
  return copy.extract();
};

/** What has been fetched since the start is newer. */
const layOver = (snapshot: NormalizedCacheObject, fetched: NormalizedCacheObject): NormalizedCacheObject => ({
  ...snapshot,
  ...Object.fromEntries(Object.entries(fetched).map(([id, record]) => [id, { ...snapshot[id], ...record }])),
});

export const persistCache = ({
  cache,
  storage,
  onAppStateChange: follow,
}: {
  cache: Pick<InMemoryCache, "extract" | "gc" | "restore">;
  storage: typeof keyValueStorage;
  onAppStateChange: typeof onAppStateChange;
}) => {
  // A snapshot being written must not outlive its deletion.
  const inOrder = makeQueue();

  const save = () =>
    inOrder(() => storage.setItem(SNAPSHOT, JSON.stringify(withoutSecrets(withoutStrays(cache.extract())))));
  const deleteSnapshot = () => inOrder(() => storage.removeItem(SNAPSHOT));

  const start = async () => {
    try {
      follow((state) => {
        if (state !== "background") return;
        cache.gc({ resetResultCache: true });
        save().catch(() => {});
      });
      // A new phone takes over the records of the old one, but not its token: they are not the next user's.
      if (!getUserToken()) return await deleteSnapshot();
      let hasUserLeft = false;
      const stop = whenUserLeaves(() => (hasUserLeft = true));
      const snapshot = await storage.getItem(SNAPSHOT).finally(stop);
      if (snapshot && !hasUserLeft)
        cache.restore(layOver(withoutSecrets(JSON.parse(snapshot)), cache.extract()));
    } catch (err) {
      logAnything("UNKNOWN_EVENT", { action: "GQL", msg: "GQL_CACHE_PERSISTENCE_INIT_FAILED", err });
    }
  };

  let started: Promise<void> | undefined;
  return {
    /** Restores once: a second time would bring old records back. */
    start: () => (started ??= start()),
    deleteSnapshot,
  };
};

const persistence = persistCache({ cache, storage: keyValueStorage, onAppStateChange });

export const { deleteSnapshot } = persistence;

/** The screens wait for `ready`, so that they begin with what the user saw last. */
export const useCachePersistence = () => {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void persistence.start().then(() => setReady(true));
  }, []);
  return { ready };
};
