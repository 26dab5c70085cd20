import { atom } from "jotai/vanilla";
import { alertsAtom, alertsInTurnAtom } from "@/alerts/alertsAtom";
import { gemsClaimAnimationStateAtom } from "../claim/claimState";

/** While gems fly, only the alert that they come from. */
export const visibleAlertsAtom = atom((get) => {
  const { animationsInProgress: flights } = get(gemsClaimAnimationStateAtom);
  if (flights.length === 0) return get(alertsInTurnAtom);
  const source = flights.find(({ alertKey }) => alertKey !== undefined)?.alertKey;
  return get(alertsAtom).filter(({ key }) => key === source);
});
