/*
 * Chooses the component that draws a button by its `type` and passes the props on unchanged. The
 * types form a union, so each one accepts just the props of its own component.
 */
import { PlioBadgeButton, type PlioBadgeButtonProps } from "./PlioBadgeButton";
import { PlioCompositeButton, type PlioCompositeButtonProps } from "./PlioCompositeButton";
import { PlioIconOnlyButton, type PlioIconOnlyButtonProps } from "./PlioIconOnlyButton";
import { PlioSettingButton, type PlioSettingButtonProps } from "./PlioSettingButton";
import { PlioStackWithCheckButton, type PlioStackWithCheckButtonProps } from "./PlioStackWithCheckButton";
import { PlioTagButton, type PlioTagButtonProps } from "./PlioTagButton";

/**
 * In the last member `type` may be missing, which makes the composite button the default. "tag" is
 * excluded there because it has a component of its own.
 */
export type PlioButtonProps =
  | ({ type: "badge" } & PlioBadgeButtonProps)
  | ({ type: "setting" } & PlioSettingButtonProps)
  | ({ type: "iconOnly" } & PlioIconOnlyButtonProps)
  | ({ type: "stackWithCheck" } & PlioStackWithCheckButtonProps)
  | ({ type: "tag" } & PlioTagButtonProps)
  | (Omit<PlioCompositeButtonProps, "type"> & {
      type?: Exclude<PlioCompositeButtonProps["type"], "tag">;
    });

export type PlioButtonType = NonNullable<PlioButtonProps["type"]>;

/** The button of the app's older screens. */
export const PlioButton = (props: PlioButtonProps) => {
  switch (props.type) {
    case "badge":
      return <PlioBadgeButton {...props} />;
    case "setting":
      return <PlioSettingButton {...props} />;
    case "iconOnly":
      return <PlioIconOnlyButton {...props} />;
    case "stackWithCheck":
      return <PlioStackWithCheckButton {...props} />;
    case "tag":
      return <PlioTagButton {...props} />;
    // Takes a missing type as well as the composite ones: CTA, default, icon, helper and stack.
    default:
      return <PlioCompositeButton {...props} />;
  }
};
