/*
 * Draws a pop-up that names the platform's shop in both of its texts and offers a single button.
 */
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { platform } from "@/platform/platform";
import { skipTr, staticTr, t } from "@/translation/tr";

export const AutoUpdateErrorPopUp = () => {
  // Only "ios" gives "App Store"; each other value of `OS` gives "Play Store".
  const shop = skipTr(platform.OS === "ios" ? "App Store" : "Play Store");
  return (
    <CorePopUp
      heading={staticTr(t("Whoops! {0} couldn't auto update", { 0: shop }))}
      subheading={staticTr(
        t("Could you please head over to {0} and update the app so you have all the latest features?", {
          0: shop,
        }),
      )}
      buttons={[{ type: "primary", variant: "default", label: staticTr(t("Okay")) }]}
    />
  );
};
