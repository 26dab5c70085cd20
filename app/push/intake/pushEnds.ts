/** The phone may put the app to sleep once the task it woke it for returns. The task asks here when that may be. */
import { createEmitter } from "@/utils/createEmitter";

const ends = createEmitter<[pushId: string]>();
const underWay = new Set<string>();

const CAP = 20_000;

export const waitForPushEnd = (pushId: string): Promise<void> =>
  new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer);
      stop();
      resolve();
    };
    const timer = setTimeout(end, CAP);
    const stop = ends.listen((ended) => ended === pushId && end());
  });

export const reportPushStart = (pushId = "") => void underWay.add(pushId);

export const reportPushEnd = (pushId = "") => {
  underWay.delete(pushId);
  ends.emit(pushId);
};

/** One that comes again, on another road, may still be busy with its first coming. */
export const reportKnownPush = (pushId: string) => {
  if (!underWay.has(pushId)) reportPushEnd(pushId);
};
