/** The cache survives the app: one snapshot on the device, written whenever the app goes to the background. */
import { InMemoryCache, type NormalizedCacheObject, type Reference } from "@apollo/client/cache";
import { useEffect, useState } from "react";
import { getUserToken, whenUserLeaves } from "@/api/userLeft";
import { getUserIdOfToken } from "@/api/userToken";
import { logAnything } from "@/logging/logAnything";
import { isSecret } from "@/logging/redact";
import { onAppStateChange } from "@/platform/appState";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { makeQueue } from "@/utils/makeQueue";
import { cache } from "./cache";
import { cutMsgLists } from "./msgLists";

const SNAPSHOT = "gqlCache";

/**
 * The storage is not encrypted, so the addresses and credentials of a room are not written there. Only the root
 * records hold such fields: the thousands of others need not be searched.
 */
const withoutSecrets = (snapshot: NormalizedCacheObject): NormalizedCacheObject => {
  const drop = (name: string, value: unknown) => (isSecret(name, value) ? undefined : value);
  const roots = Object.entries(snapshot).filter(([id]) => id.startsWith("ROOT_"));
  const cleaned = JSON.parse(JSON.stringify(Object.fromEntries(roots), drop));
  return { ...snapshot, ...cleaned };
};

/**
 * Drops records that no query leads to any more, such as old messages that were cut from their list. Nothing in the
 * cache expires, and Android cannot read back a value above 2 MB: without this the snapshot would outgrow that within
 * weeks. The copy is needed because the live cache never drops records that were written through a fragment.
 */
const withoutStrays = ({ __META, ...snapshot }: NormalizedCacheObject): NormalizedCacheObject => {
  const copy = new InMemoryCache().restore(cutMsgLists(snapshot));
  copy.gc();
  return copy.extract();
};

/** The snapshot may be an earlier user's, because a phone without free space can fail to delete it. */
const isOfUser = ({ ROOT_QUERY }: NormalizedCacheObject) =>
  (ROOT_QUERY?.currentUser as Reference | undefined)?.__ref === `User:${getUserIdOfToken(getUserToken())}`;

/** Adds the snapshot to what has been fetched since the start, which is newer and wins. */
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
  // One after the other, so that a deletion is not undone by a snapshot that is still being written.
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
      // A backup brings the snapshot to a new phone, but not the token: whoever signs in there may be somebody else.
      if (!getUserToken()) return await deleteSnapshot();
      let hasUserLeft = false;
      const stop = whenUserLeaves(() => (hasUserLeft = true));
      const text = await storage.getItem(SNAPSHOT).finally(stop);
      const snapshot: NormalizedCacheObject = JSON.parse(text ?? "{}");
      if (isOfUser(snapshot) && !hasUserLeft)
        cache.restore(layOver(withoutSecrets(snapshot), cache.extract()));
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

/** Screens are shown once this is `ready`, so that they begin with what the user saw last. */
export const useCachePersistence = () => {
  const [ready, setReady] = useState(false);
  useEffect(() => {
    void persistence.start().then(() => setReady(true));
  }, []);
  return { ready };
};
