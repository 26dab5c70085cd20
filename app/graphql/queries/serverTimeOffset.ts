import { atom } from "jotai/vanilla";
import { logAnything } from "@/logging/logAnything";
import { store } from "@/atoms/atomStore";
import { startTimer } from "@/utils/appTimer";
import { wait } from "@/utils/wait";
import { ServerTimeDocument } from "../documents.generated";
import { getClient } from "../liveClient";

const ATTEMPTS = 3;

/** Milliseconds to add to the device's clock to get the server's. */
export const serverTimeOffsetAtom = atom(0);

const measure = async () => {
  const timer = startTimer();
  // Not stored in the cache, where the same field holds the time at which the friends list was answered.
  const { data } = await getClient().query({ query: ServerTimeDocument, fetchPolicy: "no-cache" });
  const now = Date.now();
  const turnaround = timer.getTick();
  const serverTime = Date.parse(data?.currentUserSystemTime ?? "");
  if (Number.isNaN(serverTime)) throw new Error("Missing response");
  return serverTime + turnaround / 2 - now;
};

const measureWithPatience = async (attempt = 1): Promise<number> => {
  try {
    return await measure();
  } catch (err) {
    if (attempt === ATTEMPTS) throw err;
    await wait(1000 * attempt);
    return measureWithPatience(attempt + 1);
  }
};

export const fetchServerTimeOffset = () => {
  measureWithPatience().then(
    (offset) => store.set(serverTimeOffsetAtom, offset),
    (err) =>
      logAnything("UNKNOWN_EVENT", {
        action: "fetchServerTimeOffset",
        msg: `fetchServerTimeOffset failed after ${ATTEMPTS} attempts`,
        err,
      }),
  );
};
