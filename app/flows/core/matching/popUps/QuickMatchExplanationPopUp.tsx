/*
 * Explains in a pop-up how players are matched. It takes no params, and its button has no handler
 * of its own.
 */
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";

export const QuickMatchExplanationPopUp = () => (
  <CorePopUp
    heading={staticTr(t("How does matching work?"))}
    subheading={staticTr(
      t(
        "We match you with players who speak the same languages and play the same games as you. You can update your languages on your profile.",
      ),
    )}
    buttons={[{ type: "primary", variant: "default", label: staticTr(t("Close")) }]}
  />
);
