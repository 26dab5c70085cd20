import { tellFrame } from "./phoneFrame.web";

export const requestStoreReview = async (): Promise<void> =>
  tellFrame({ type: "otherAppOpened", app: "store", text: "Rate Plio" });
