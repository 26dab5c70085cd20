/*
 * Stacks the row button's cta and danger variants for the component catalogue, each enabled and
 * then disabled. The shared props carry the icon and an idle handler, so label and state are what
 * differ within a variant.
 */
import { skipTr } from "@/translation/tr";
import { CoreButtonRow } from "./rows/CoreButtonRow";
import { doNothing, StoryColumn } from "./StoryColumn";

export default { title: "CoreButtonRow" };

const cta = { variant: "cta", icon: "checkmark", onPress: doNothing } as const;
const danger = { variant: "danger", icon: "checkmark", onPress: doNothing } as const;

export const All = {
  name: "all",
  render: () => (
    <StoryColumn>
      <CoreButtonRow {...cta} label={skipTr("CTA")} />
      <CoreButtonRow {...cta} label={skipTr("CTA disabled")} disabled />
      <CoreButtonRow {...danger} label={skipTr("Danger")} />
      <CoreButtonRow {...danger} label={skipTr("Danger disabled")} disabled />
    </StoryColumn>
  ),
};
