import { atom } from "jotai/vanilla";
import { alertsInTurnAtom } from "@/alerts/alertsAtom";
import { gemsClaimAnimationStateAtom } from "../claim/claimState";

/** While gems fly, only the alert that they come from. */
export const visibleAlertsAtom = atom((get) => {
  const alerts = get(alertsInTurnAtom);
  const { animationsInProgress: flights } = get(gemsClaimAnimationStateAtom);
  if (flights.length === 0) return alerts;
  const source = flights.find(({ alertKey }) => alertKey !== undefined)?.alertKey;
  return alerts.filter(({ key }) => key === source);
});
