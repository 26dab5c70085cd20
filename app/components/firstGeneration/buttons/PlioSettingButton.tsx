/*
 * Draws a full-width row of a settings list, with the title at one end and a caret at the other.
 * The base button handles the press.
 */
import { StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { theme } from "@/components/tokens/theme";
import { skipTr } from "@/translation/tr";
import { hp, wp } from "@/utils/screenPercentages";
import { PlioBaseButton, type TitledButtonProps } from "./PlioBaseButton";

export type PlioSettingButtonProps = Omit<TitledButtonProps, "icon" | "iconUri"> & {
  /** False hides the caret but keeps its space. */
  caret?: boolean;
};

/**
 * The title is shown as it is passed, so callers translate it. The caret is a mere sign and skips
 * translation.
 */
export const PlioSettingButton = ({
  title,
  customTextStyle,
  caret = true,
  ...buttonProps
}: PlioSettingButtonProps) => (
  <PlioBaseButton {...buttonProps} style={styles.button}>
    <PlioText type="body" colorType="secondary" align="center" customStyle={customTextStyle}>
      {title}
    </PlioText>
    <PlioText type="heading" customStyle={caret ? styles.caret : styles.noCaret}>
      {skipTr("›")}
    </PlioText>
  </PlioBaseButton>
);

/**
 * Without a caret the sign is still drawn, but transparent, so `space-between` leaves the title
 * where it is.
 */
const styles = StyleSheet.create({
  button: {
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    margin: 0,
    paddingVertical: hp(1.2),
    paddingHorizontal: wp(5),
    backgroundColor: theme.colors.settingsButtonBackground,
  },
  caret: { color: theme.colors.settingsButtonCaret },
  noCaret: { color: theme.colors.transparent },
});
