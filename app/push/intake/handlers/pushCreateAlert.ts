/*
 * Turns the alert text of a push into an alert in the app. What kind it becomes depends on the
 * other actions of the same push: finished quests make it a reward if quests are switched on, and
 * an invitation to a room takes away its matter. The matter is the key under which a newer alert
 * replaces an older one or the alert is settled.
 */
import { isValidAlertMode } from "@/alerts/alertsAtom";
import { createAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { dynamicFlagsAtom } from "@/config/flags/dynamicFlags";
import { createRewardAlert } from "@/flows/core/gems/alerts/createRewardAlert";
import type { PushData } from "@/requests/pushRequests";
import { asksIntoRoom } from "../getSkipAlert";
import { getPushActions } from "../pushActions";
import type { PushPayloads } from "../pushPayloads";

type Alert = PushPayloads["PUSH_CREATE_ALERT"] & { avatarUrl?: string };

/** The quests that the same push reports as done. Their gems can be claimed in the alert. */
const getPushQuestStatusUpdateCompletedQuestsInfo = (push: PushData) => {
  const update = getPushActions(push).find((action) => action.pushActionName === "PUSH_QUEST_STATUS_UPDATE");
  // With gems of 10 (ready), 5 (active) and 15 (ready), the result is 25 gems and two ids. A quest
  // without an amount adds 0 but keeps its id.
  const done = update?.payload.updatedQuests?.filter(({ status }) => status === "READY_TO_CLAIM") ?? [];
  if (done.length === 0) return null;
  return {
    gems: done.reduce((sum, { quest }) => sum + (quest?.gemRewardAmount ?? 0), 0),
    questIds: done.map(({ id }) => id),
  };
};

/** Without a matter, an invitation stays even when the user opens its conversation. */
const getMatter = (push: PushData) =>
  getPushActions(push).some(asksIntoRoom) ? undefined : (push.threadKey ?? push.collapseKey);

export const pushCreateAlert = ({ title, body, mode, avatarUrl }: Alert, push: PushData) => {
  const hasQuests = Boolean(store.get(dynamicFlagsAtom).questsBackend);
  // False with the flag off and null without finished quests; both lead to the plain alert.
  const reward = hasQuests && getPushQuestStatusUpdateCompletedQuestsInfo(push);
  if (reward) createRewardAlert({ title, body, ...reward, autoClaim: false });
  else
    createAlert({
      title,
      body,
      mode: isValidAlertMode(mode) ? mode : "DEFAULT",
      notificationData: push,
      matter: getMatter(push),
      avatarUrl,
    });
};
