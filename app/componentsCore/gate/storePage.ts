import { platform } from "@/platform/platform";
import { staticTr, t } from "@/translation/tr";

/** The app's page in each store. The App Store gives it an address with the first release. */
const storePages = { android: "market://details?id=app.plio.android", ios: null as string | null };

export const getStorePage = () => {
  const page = storePages[platform.OS];
  if (page === null) throw new Error("The store has no page of the app yet");
  return page;
};

/** For a phone that cannot open the store's page. */
export const describeWayToStore = () =>
  staticTr(
    t("Could you please head over to {0} and update the app so you have all the latest features?", {
      0: platform.OS === "ios" ? "App Store" : "Play Store",
    }),
  );
