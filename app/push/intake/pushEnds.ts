/** The phone may put the app to sleep once the task it woke it for returns. The task asks here when that may be. */
const askers = new Map<string, () => void>();

const CAP = 20_000;

export const waitForPushEnd = (pushId: string): Promise<void> =>
  new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer);
      askers.delete(pushId);
      resolve();
    };
    const timer = setTimeout(end, CAP);
    askers.set(pushId, end);
  });

export const reportPushEnd = (pushId = "") => askers.get(pushId)?.();
