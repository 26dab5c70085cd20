import { createNavigationCallback } from "@/routes/createNavigationCallback";
import type { Purchase } from "@/routes/routes";
import type { UserJourney } from "@/requests/userJourney";

type Confirmed = { userJourneyAfterPurchasePopUp: UserJourney; purchase: Purchase };
export type ConfirmPurchase = (confirmed: Confirmed) => void;

/** The purchase pop-up calls this when the user agrees. The screen that opened it then makes the purchase. */
export const confirmPurchaseCallback = createNavigationCallback<[Confirmed]>();
