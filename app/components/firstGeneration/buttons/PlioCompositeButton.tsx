/*
 * Draws the button types that differ only in style, by looking up ready-made styles for type,
 * colour and state. Inside the base button it puts the picture and the title side by side, or the
 * picture alone for the icon type.
 */
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { PlioText } from "@/components/PlioText";
import { PlatformText } from "@/components/text/PlatformText";
import { staticTr, t } from "@/translation/tr";
import { ButtonImage } from "./ButtonImage";
import { PlioBaseButton, type TitledButtonProps } from "./PlioBaseButton";
import { generatedStyles, type CompositeButtonType, type PlioButtonColorType } from "./generatedStyles";

/**
 * `customButtonStyle` goes to the pressable itself, `customButtonContentStyle` to the row inside
 * it. The latter has no effect when the picture stands alone.
 */
export type PlioCompositeButtonProps = TitledButtonProps & {
  type?: CompositeButtonType;
  colorType?: PlioButtonColorType;
  chosen?: boolean;
  customButtonStyle?: StyleProp<ViewStyle>;
  customButtonContentStyle?: StyleProp<ViewStyle>;
};

export const PlioCompositeButton = ({
  title,
  type = "default",
  colorType = "primary",
  chosen = false,
  disabled = false,
  icon,
  iconUri,
  customButtonStyle,
  customButtonContentStyle,
  customTextStyle,
  ...buttonProps
}: PlioCompositeButtonProps) => {
  // Disabled wins over chosen, so a button that is both looks disabled.
  const { button, buttonText } =
    generatedStyles[type][colorType][disabled ? "disabled" : chosen ? "chosen" : "default"];
  const image = <ButtonImage icon={icon} iconUri={iconUri} style={styles.icon} />;
  // An icon button without a picture falls back to its title, so that it is not empty.
  const isIconAlone = type === "icon" && Boolean(icon ?? iconUri);
  return (
    <PlioBaseButton {...buttonProps} disabled={disabled} style={[button, customButtonStyle]}>
      {isIconAlone ? (
        image
      ) : (
        <View style={[styles.content, customButtonContentStyle]}>
          {image}
          <PlatformText
            numberOfLines={2}
            adjustsFontSizeToFit
            style={[
              styles.title,
              buttonText,
              customTextStyle,
              !icon && iconUri ? styles.besideImage : undefined,
            ]}
          >
            {title}
          </PlatformText>
          {disabled && type === "stack" && (
            <PlioText type="helper" colorType="dark" customStyle={styles.suffix}>
              {staticTr(t("(unavailable)"))}
            </PlioText>
          )}
        </View>
      )}
    </PlioBaseButton>
  );
};

/**
 * `besideImage` keeps the title off a picture given by address, while a ready `icon` gets no such
 * gap. `flexShrink` lets a long title give way to the picture.
 */
const styles = StyleSheet.create({
  icon: { width: 24, height: 24 },
  content: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  title: { flexShrink: 1 },
  besideImage: { paddingLeft: 15 },
  suffix: { paddingLeft: 5 },
});
