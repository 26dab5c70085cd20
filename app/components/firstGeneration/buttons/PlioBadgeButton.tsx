/*
 * Draws a rounded button with an optional picture, a small title and, if asked, an arrow for a
 * drop-down. Presses, the id and the disabled state are left to the base button, and this
 * component adds the looks.
 */
import { Image, StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { nativeAssets } from "@/components/images/nativeAssets";
import { theme } from "@/components/tokens/theme";
import { dynamicTr } from "@/translation/tr";
import { hp, wp } from "@/utils/screenPercentages";
import { ButtonImage } from "./ButtonImage";
import { PlioBaseButton, type TitledButtonProps } from "./PlioBaseButton";

export type PlioBadgeButtonProps = TitledButtonProps & { hasDropDown?: boolean };

/**
 * The styles come after the spread props, so a caller cannot replace them. The title goes through
 * `dynamicTr` here, so callers pass it untranslated; it defaults to an empty text because it is
 * optional.
 */
export const PlioBadgeButton = ({
  title = "",
  icon,
  iconUri,
  customTextStyle,
  hasDropDown = false,
  ...buttonProps
}: PlioBadgeButtonProps) => (
  <PlioBaseButton {...buttonProps} style={styles.button} disabledStyleOverride={styles.disabled}>
    <ButtonImage icon={icon} iconUri={iconUri} style={styles.icon} />
    <PlioText type="helper" colorType="dark" align="center" customStyle={customTextStyle}>
      {dynamicTr(title)}
    </PlioText>
    {hasDropDown && (
      <Image source={nativeAssets.iconDropDown} resizeMode="contain" style={styles.dropDownIcon} />
    )}
  </PlioBaseButton>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    height: hp(5.5),
    paddingHorizontal: wp(4),
    borderRadius: 10,
    backgroundColor: theme.colors.matchingAppBackground,
  },
  disabled: { opacity: 0.3 },
  icon: { width: hp(4), height: hp(4), marginRight: wp(1.5) },
  dropDownIcon: { width: hp(2.5), height: hp(2.5), marginLeft: wp(1.5) },
});
