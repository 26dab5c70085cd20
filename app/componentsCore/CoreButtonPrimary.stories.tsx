/*
 * Stacks the primary button's variants for the component catalogue, each followed by its disabled
 * form. The cta variant is also shown with an icon.
 */
import { skipTr } from "@/translation/tr";
import { CoreButtonPrimary } from "./buttons/CoreButtonPrimary";
import { doNothing, StoryColumn } from "./StoryColumn";

export default { title: "CoreButtonPrimary" };

/**
 * `as const` keeps `variant` as the literal "cta". Otherwise it would widen to `string` and the
 * spread would no longer fit a union of variant names.
 */
const cta = { variant: "cta", onPress: doNothing } as const;
const plain = { variant: "default", onPress: doNothing } as const;
const danger = { variant: "danger", onPress: doNothing } as const;

export const All = {
  name: "all",
  render: () => (
    <StoryColumn>
      <CoreButtonPrimary {...cta} label={skipTr("CTA")} />
      <CoreButtonPrimary {...cta} label={skipTr("CTA disabled")} disabled />
      <CoreButtonPrimary {...cta} icon="checkmark" label={skipTr("CTA with icon")} />
      <CoreButtonPrimary {...cta} icon="checkmark" label={skipTr("CTA with icon disabled")} disabled />
      <CoreButtonPrimary {...plain} label={skipTr("Default")} />
      <CoreButtonPrimary {...plain} label={skipTr("Default disabled")} disabled />
      <CoreButtonPrimary {...danger} label={skipTr("Danger")} />
      <CoreButtonPrimary {...danger} label={skipTr("Danger disabled")} disabled />
    </StoryColumn>
  ),
};
