/*
 * Draws a full-width row with a title and a check mark, which is dark when the row is selected and
 * light otherwise. A picture is optional, and having one changes the layout of the whole row. The
 * row holds no selection itself: the caller passes it in and learns of presses through the base
 * button.
 */
import { Image, StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { nativeAssets } from "@/components/images/nativeAssets";
import { theme } from "@/components/tokens/theme";
import { hp } from "@/utils/screenPercentages";
import { ButtonImage } from "./ButtonImage";
import { PlioBaseButton, type TitledButtonProps } from "./PlioBaseButton";

/**
 * The names of those theme colours that are plain strings. Other entries become `never`, which
 * vanishes from the union.
 */
type ThemeColorName = {
  [Name in keyof typeof theme.colors]: (typeof theme.colors)[Name] extends string ? Name : never;
}[keyof typeof theme.colors];

export type PlioStackWithCheckButtonProps = TitledButtonProps & {
  colorType?: ThemeColorName;
  isSelected?: boolean;
};

export const PlioStackWithCheckButton = ({
  title,
  icon,
  iconUri,
  customTextStyle,
  colorType = "secondary",
  isSelected = false,
  ...buttonProps
}: PlioStackWithCheckButtonProps) => {
  // With a picture the cells share the row 1:2:1, so the title gets the middle half. Without one
  // they have no flex, and title and mark sit together in the centre.
  const hasIcon = Boolean(icon ?? iconUri);
  return (
    <PlioBaseButton {...buttonProps} style={[styles.button, hasIcon && styles.spread]}>
      {hasIcon && (
        <View style={styles.iconCell}>
          <ButtonImage icon={icon} iconUri={iconUri} style={styles.icon} />
        </View>
      )}
      <View style={hasIcon && styles.titleCell}>
        <PlioText
          type="body"
          align="center"
          customStyle={[{ color: theme.colors[colorType] }, styles.title, customTextStyle]}
        >
          {title}
        </PlioText>
      </View>
      <View style={hasIcon && styles.iconCell}>
        <Image
          source={isSelected ? nativeAssets.iconCheckDark : nativeAssets.iconCheckLight}
          style={styles.check}
        />
      </View>
    </PlioBaseButton>
  );
};

/**
 * The mark has one size for both of its pictures, so selecting a row moves nothing.
 */
const styles = StyleSheet.create({
  button: {
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    paddingVertical: hp(2),
    borderBottomWidth: 1,
    borderBottomColor: theme.colors.subtleBorder,
    backgroundColor: theme.colors.transparent,
  },
  spread: { justifyContent: "space-between" },
  iconCell: { flex: 1, alignItems: "center" },
  titleCell: { flex: 2 },
  icon: { width: hp(6), height: hp(6) },
  title: { fontFamily: theme.text.body.font, fontSize: theme.text.body.size },
  check: { width: 20, height: 20 },
});
