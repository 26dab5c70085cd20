import { platform } from "@/platform/platform";

/** Settings: where each store shows the app. The App Store gives an address with the first release. */
const storePages = { android: "market://details?id=app.plio.android", ios: null as string | null };

export const getStorePage = () => {
  const page = storePages[platform.OS];
  if (page === null) throw new Error("The store has no page of the app yet");
  return page;
};
