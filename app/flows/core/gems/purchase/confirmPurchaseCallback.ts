import { createNavigationCallback } from "@/routes/createNavigationCallback";
import type { Purchase } from "@/routes/routes";
import type { UserJourney } from "@/requests/userJourney";

type Confirmed = { userJourneyAfterPurchasePopUp: UserJourney; purchase: Purchase };
export type ConfirmPurchase = (confirmed: Confirmed) => void;

/** The purchase sheet asks and checks; whoever opened it does what was bought. */
export const confirmPurchaseCallback = createNavigationCallback<[Confirmed]>();
