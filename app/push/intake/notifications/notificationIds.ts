import type { PushRequests } from "@/requests/pushRequests";

export type DisplayRequest = PushRequests["notification/displayLocalNotification"];

/** The text before the first ":"; an id without one is a group of its own. */
export const getNotificationIdGroup = (id: string) => id.split(":", 1)[0]!;

/** The id of the notification. If there is none, the phone makes one up. */
export const findNotificationId = ({ id, notificationData: push }: DisplayRequest) =>
  push?.threadKey || push?.collapseKey || id;

const underWay = new Map<string, Promise<unknown>>();

/** Runs all steps for one notification one after the other. At the same time, they would lose lines of a thread. */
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

/** Settles once all steps that are under way for notifications of this group are done. */
export const groupSettled = (group: string) =>
  Promise.allSettled(
    [...underWay].flatMap(([id, step]) => (getNotificationIdGroup(id) === group ? step : [])),
  );
