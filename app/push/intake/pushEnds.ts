/** Tells a background task when its push has been handled. Once the task returns, the phone may end the app. */
import { createEmitter } from "@/utils/createEmitter";

const ends = createEmitter<[pushId: string]>();
const underWay = new Set<string>();

const LONGEST_WAIT = 20_000;

export const waitForPushEnd = (pushId: string): Promise<void> =>
  new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer);
      stop();
      resolve();
    };
    const timer = setTimeout(end, LONGEST_WAIT);
    const stop = ends.listen((ended) => ended === pushId && end());
  });

export const reportPushStart = (pushId = "") => void underWay.add(pushId);

export const reportPushEnd = (pushId = "") => {
  underWay.delete(pushId);
  ends.emit(pushId);
};

/**
 * Call this for a push that arrives again on another way. It has ended, unless it is still being handled.
 */
export const reportKnownPush = (pushId: string) => {
  if (!underWay.has(pushId)) reportPushEnd(pushId);
};
