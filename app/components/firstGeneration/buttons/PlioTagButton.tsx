/*
 * Draws a bordered tag that can serve as one of several options. Its chosen state is passed to the
 * base button, which then announces a radio button instead of a plain one.
 */
import { StyleSheet } from "react-native";
import { PlioText, type PlioTextProps } from "@/components/PlioText";
import { theme } from "@/components/tokens/theme";
import { rel } from "@/components/tokens/sizes";
import { hp } from "@/utils/screenPercentages";
import { PlioBaseButton, type TitledButtonProps } from "./PlioBaseButton";

/**
 * Leaving `chosen` out differs from passing false: only false makes the tag an unchosen option.
 */
export type PlioTagButtonProps = Omit<TitledButtonProps, "icon" | "iconUri"> & {
  chosen?: boolean;
  colorType?: PlioTextProps["colorType"];
};

/** Can always be pressed, even when it is passed as disabled. */
export const PlioTagButton = ({
  title,
  customTextStyle,
  chosen,
  colorType = "secondary",
  ...buttonProps
}: PlioTagButtonProps) => (
  <PlioBaseButton
    {...buttonProps}
    chosen={chosen}
    hitSlop={{ top: rel(8), bottom: rel(8) }}
    disabled={false}
    style={[styles.tag, chosen && styles.chosen]}
  >
    <PlioText
      type="body"
      colorType={chosen ? "light" : colorType}
      align="center"
      customStyle={customTextStyle}
    >
      {title}
    </PlioText>
  </PlioBaseButton>
);

/**
 * A chosen tag fills with the secondary colour, so its text turns light whatever `colorType` says.
 * The border stays, which keeps the size.
 */
const styles = StyleSheet.create({
  tag: {
    marginBottom: hp(4),
    paddingVertical: hp(1),
    borderWidth: 1,
    borderColor: theme.colors.lightGreyBorder,
    borderRadius: theme.values.slightRadius,
  },
  chosen: { backgroundColor: theme.colors.secondary, borderColor: theme.colors.secondary },
});
