import type { PushRequests } from "@/requests/pushRequests";

export type DisplayRequest = PushRequests["notification/displayLocalNotification"];

/** The text before the first ":"; an id without one is a group of its own. */
export const getNotificationIdGroup = (id: string) => id.split(":", 1)[0]!;

/** Under which a request shows; the phone makes one up where there is none. */
export const findNotificationId = ({ id, notificationData: push }: DisplayRequest) =>
  push?.threadKey || push?.collapseKey || id;

const underWay = new Map<string, Promise<unknown>>();

/** What is done to one notification happens in the order in which it was asked for, or a thread loses lines. */
export const inTurnOf = <Result>(id: string | undefined, step: () => Promise<Result>): Promise<Result> => {
  if (!id) return step();
  const before = underWay.get(id) ?? Promise.resolve();
  const done = before.then(step, step);
  underWay.set(id, done);
  const forget = () => {
    if (underWay.get(id) === done) underWay.delete(id);
  };
  done.then(forget, forget);
  return done;
};

/** Settles once every notification of the group is shown that somebody has asked for. */
export const groupSettled = (group: string) =>
  Promise.allSettled(
    [...underWay].flatMap(([id, step]) => (getNotificationIdGroup(id) === group ? step : [])),
  );
