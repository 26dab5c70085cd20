/*
 * Draws a close button from an image and gives it a translated label, since the image has no text
 * for screen readers to read. The caller places it through `containerStyle`, and `hitSlop` accepts
 * touches a little outside the small image.
 */
import { Image, StyleSheet, type StyleProp, type ViewStyle } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";

type CloseButtonTransparentProps = { onPress: () => void; containerStyle?: StyleProp<ViewStyle> };

export const CloseButtonTransparent = ({ onPress, containerStyle }: CloseButtonTransparentProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={staticTr(t("Close"))}
    onPress={onPress}
    hitSlop={rel(14)}
    style={containerStyle}
  >
    <Image source={nativeAssets.iconCloseNewGradientGlass} style={styles.image} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({ image: { width: rel(24), height: rel(24) } });
