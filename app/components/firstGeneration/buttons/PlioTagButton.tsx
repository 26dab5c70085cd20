import { StyleSheet } from "react-native";
import { PlioText, type PlioTextProps } from "@/components/PlioText";
import { theme } from "@/components/tokens/theme";
import { hp } from "@/utils/screenPercentages";
import { PlioBaseButton, type TitledButtonProps } from "./PlioBaseButton";

export type PlioTagButtonProps = Omit<TitledButtonProps, "icon" | "iconUri"> & {
  chosen?: boolean;
  colorType?: PlioTextProps["colorType"];
};

/** Can always be pressed, even when it is passed as disabled. */
export const PlioTagButton = ({
  title,
  customTextStyle,
  chosen = false,
  colorType = "secondary",
  ...buttonProps
}: PlioTagButtonProps) => (
  <PlioBaseButton {...buttonProps} disabled={false} style={[styles.tag, chosen && styles.chosen]}>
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
