import * as StoreReview from "expo-store-review";
import { openUrl } from "./links";

/** Asks for a rating inside the app, or opens the store's page where that cannot be done. */
export const requestStoreReview = async (): Promise<void> => {
  if (await StoreReview.isAvailableAsync()) return StoreReview.requestReview();
  const page = StoreReview.storeUrl();
  if (page) await openUrl(page);
};
