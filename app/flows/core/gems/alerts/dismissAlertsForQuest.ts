import { dismissAlert } from "@/alerts/createAlert";
import { alertsAtom } from "@/alerts/alertsAtom";
import { store } from "@/atoms/atomStore";

/** The user has collected the reward elsewhere. */
export const dismissAlertsForQuest = (questId: number) =>
  store
    .get(alertsAtom)
    .filter(({ payload }) => payload.rewardData?.questIds?.includes(questId))
    .forEach(({ key }) => dismissAlert(key));
