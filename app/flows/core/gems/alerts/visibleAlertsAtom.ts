import { atom } from "jotai/vanilla";
import { alertsAtom } from "@/alerts/alertsAtom";
import { gemsClaimAnimationStateAtom } from "../claim/claimState";

/** Rewards show one after the other, and while gems fly, only the alert that they come from. */
export const visibleAlertsAtom = atom((get) => {
  const alerts = get(alertsAtom);
  const { animationsInProgress: flights } = get(gemsClaimAnimationStateAtom);
  if (flights.length > 0) {
    const source = flights.find(({ alertKey }) => alertKey !== undefined)?.alertKey;
    return alerts.filter(({ key }) => key === source);
  }
  const firstReward = alerts.find(({ payload }) => payload.rewardData);
  return alerts.filter((alert) => !alert.payload.rewardData || alert === firstReward);
});
