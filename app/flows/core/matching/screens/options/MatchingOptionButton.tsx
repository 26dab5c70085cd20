/*
 * Draws a card that offers one way to find a teammate: a picture, a label of up to two lines and a
 * price in gems. The caller names the kind of purchase and not an amount, because the price is
 * looked up in gemAmounts by that kind. The card keeps no state: Pressable tells it whether it is
 * pressed, and an extra layer then covers the content.
 */
import { Image, StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { CachedImage } from "@/components/images/CachedImage";
import { previewFromTop } from "@/components/images/previewFromTop";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";
import { gemAmounts, type MatchingPurchase } from "@/referenceData/gemAmounts";
import { GemCost } from "@/flows/core/gems/GemCost";

/**
 * The picture is either an image or a preview URL, and the `in` test on the remaining props tells
 * the two apart. A null URL leaves the picture area blank, but its fixed height stays, so the
 * label does not move up.
 */
type MatchingOptionButtonProps = {
  type: MatchingPurchase;
  label: string;
  disabled?: boolean;
  onPress: () => void;
} & ({ image: number } | { gamePreviewUrl: string | null });

export const MatchingOptionButton = ({
  type,
  label,
  disabled,
  onPress,
  ...picture
}: MatchingOptionButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    style={[styles.card, disabled && styles.disabled]}
  >
    {({ pressed }) => (
      <>
        <GradientView gradient={palette.gradientPlio} style={StyleSheet.absoluteFill} />
        <View style={styles.picture}>
          {"image" in picture ? (
            <Image source={picture.image} resizeMode="contain" style={styles.image} />
          ) : (
            picture.gamePreviewUrl && (
              <View style={styles.preview}>
                <CachedImage uri={picture.gamePreviewUrl} style={previewFromTop} />
              </View>
            )
          )}
        </View>
        <View style={styles.label}>
          <PlioText type="bodyBold" color="white" align="center" numberOfLines={2} adjustsFontSizeToFit>
            {label}
          </PlioText>
        </View>
        <GemCost gems={gemAmounts.matchingCosts[type]} />
        {pressed && <View style={styles.pressed} />}
      </>
    )}
  </Pressable>
);

/**
 * The label takes the height that is left: of 180, the padding uses 2 × 16 and the picture 64, so
 * 84 remain for the label and the price.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    height: rel(180),
    alignItems: "center",
    justifyContent: "space-between",
    paddingVertical: rel(16),
    paddingHorizontal: rel(8),
    borderRadius: rel(16),
    overflow: "hidden",
  },
  disabled: { opacity: 0.4 },
  pressed: { ...StyleSheet.absoluteFill, backgroundColor: palette.white15 },
  picture: { height: rel(64), alignSelf: "stretch", alignItems: "center", justifyContent: "center" },
  image: { width: "100%", height: "100%" },
  preview: {
    width: rel(48),
    height: rel(48),
    borderWidth: rel(1.5),
    borderColor: palette.white,
    borderRadius: rel(8),
    overflow: "hidden",
  },
  label: { flex: 1, alignSelf: "stretch", justifyContent: "center" },
});
