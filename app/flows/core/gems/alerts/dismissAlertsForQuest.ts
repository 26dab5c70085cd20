import { dismissAlert } from "@/alerts/createAlert";
import { alertsAtom } from "@/alerts/alertsAtom";
import { store } from "@/atoms/atomStore";

/** For a quest whose reward was collected outside of its alert. */
export const dismissAlertsForQuest = (questId: number) =>
  store
    .get(alertsAtom)
    .filter(({ payload }) => payload.rewardData?.questIds?.includes(questId))
    .forEach(({ key }) => dismissAlert(key));
