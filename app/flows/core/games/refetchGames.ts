/**
 * Fetches the catalogue of games again. Screens only read it from the cache, and it is refreshed while they are not in
 * view, so that a list does not change just before the user taps on it.
 */
import { store } from "@/atoms/atomStore";
import { storedAtom, whenRead } from "@/atoms/persistedStore";
import { getClient } from "@/graphql/liveClient";
import { operations } from "@/graphql/operationNames.generated";
import { logAnything } from "@/logging/logAnything";
import type { CurationKey } from "@/referenceData/enums.generated";
import { useCurationQuery } from "./useCurationQuery";
import { useGamesQuery } from "./useGamesQuery";

export enum RefetchReason {
  COLD_BOOT_NOT_GAMES_TAB,
  COLD_BOOT_IF_STALE,
  APP_WENT_TO_FOREGROUND_IF_STALE,
  LEFT_GAMES_TAB,
  APP_WENT_TO_BACKGROUND,
  LANGUAGE_CHANGE,
  LEFT_ROOM,
  TOGGLED_FAVORITE,
  PLAYTEST_LINK_OPENED,
}

type RefetchType =
  "SKIPPED_NOT_STALE" | "SKIPPED_TOO_FREQUENT" | "DIRECT_QUERY" | "REFETCH_OBSERVABLE" | "REFETCH_BY_KEY";

const MINUTE = 60_000;
const WEEK = 7 * 24 * 60 * MINUTE;

/** 0 if the catalogue was never fetched again. Other versions of the app store "NEVER" for that, which is read as 0. */
const refetchedLastTimeAtom = storedAtom("gamesRefetchedLastTime", 0);

const log = (reason: RefetchReason, refetchType: RefetchType) =>
  logAnything("INFO", {
    action: "gamesQueryRefetchLogic",
    msg: "Games Query re-fetch attempt",
    info: { reason: RefetchReason[reason], refetchType },
  });

/** To be called when the user refreshes the catalogue, so that it is not fetched again right afterwards. */
export const updateRefetchedLastTime = () => {
  void store.set(refetchedLastTimeAtom, Date.now());
};

export const refetchImmediately = (reason: RefetchReason) => {
  const client = getClient();
  const { Games } = operations.Query;
  const isShown = [...client.getObservableQueries()].some(({ queryName }) => queryName === Games);
  if (!isShown) {
    useGamesQuery.refetch({});
    log(reason, "DIRECT_QUERY");
  } else {
    // After a failure the old catalogue stays.
    client.refetchQueries({ include: [Games] }).catch(() => undefined);
    log(reason, "REFETCH_OBSERVABLE");
  }
  updateRefetchedLastTime();
};

export const refetchByKeyImmediately = (key: CurationKey, reason: RefetchReason) => {
  log(reason, "REFETCH_BY_KEY");
  useCurationQuery.refetch({ key });
};

export const refetchIfStale = async (reason: RefetchReason) => {
  const lastTime = await whenRead(refetchedLastTimeAtom);
  if (lastTime > 0 && Date.now() - lastTime > WEEK) refetchImmediately(reason);
  else log(reason, "SKIPPED_NOT_STALE");
};

export const refetchAtMostOnceAMinute = async (reason: RefetchReason) => {
  const lastTime = await whenRead(refetchedLastTimeAtom);
  if (Date.now() - lastTime > MINUTE) refetchImmediately(reason);
  else log(reason, "SKIPPED_TOO_FREQUENT");
};
