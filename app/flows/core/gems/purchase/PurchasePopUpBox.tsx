/*
 * Lays out the card on which a purchase is confirmed: an optional subject with a picture and
 * texts, a row with the price and the buy button, and a close button in the corner. It keeps no
 * state; the props decide what is shown, and taps go back to the caller through the two handlers.
 * Whether there is a subject also changes the spacing, since without one the price row moves up
 * beside the close button.
 */
import { Image, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { CachedImage } from "@/components/images/CachedImage";
import { previewFromTop } from "@/components/images/previewFromTop";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import type { PurchaseIcon } from "@/routes/routes";
import { localizeNumber } from "@/translation/numbers";
import { staticTr, t } from "@/translation/tr";

/**
 * The kinds of icon have no tag, so they are told apart by the property they carry, and whatever
 * has neither of the first two is drawn as an avatar. TILE_SIZE is declared further down, which
 * works because it is read on render, after the whole module has run.
 */
const TileContent = ({ icon }: { icon: PurchaseIcon }) => {
  if ("image" in icon) return <Image source={icon.image} resizeMode="contain" style={styles.image} />;
  if ("gamePreviewUrl" in icon) return <CachedImage uri={icon.gamePreviewUrl} style={previewFromTop} />;
  return <PlioAvatar avatar={icon.avatar} composite={icon.composite} size={TILE_SIZE} isCropped={false} />;
};

type PurchasePopUpBoxProps = {
  title?: string;
  subtitle?: string;
  icon?: PurchaseIcon;
  /** The price. */
  gems: number;
  /** True until the user's gem balance is loaded. */
  isBuyDisabled?: boolean;
  /**
   * The disabled button is the only guard here. Whether the gems suffice is for the caller to
   * check in this handler.
   */
  onBuy: () => void;
  onClose: () => void;
};

/**
 * The card can be used with just a price and the two handlers. Title, subtitle and icon may be
 * left out independently of each other, and a missing balance only disables the buy button while
 * the close button keeps working.
 */
export const PurchasePopUpBox = ({
  title,
  subtitle,
  icon,
  gems,
  isBuyDisabled,
  onBuy,
  onClose,
}: PurchasePopUpBoxProps) => {
  // The bottom padding is the larger of this inset and rel(40), not their sum. A small inset
  // therefore changes nothing, and a large one still keeps the price row clear of the system's
  // area.
  const { bottom } = useSafeAreaInsets();
  // One text is enough to show the text column. Boolean matters here, because React Native does
  // not accept a bare string directly inside a View, which is what a condition that yields a
  // string could leave there.
  const hasTexts = Boolean(title || subtitle);
  // An icon without texts also counts as a subject, and so do texts without an icon.
  const hasSubject = Boolean(icon) || hasTexts;
  return (
    <View style={[styles.box, !hasSubject && styles.lowBox, { paddingBottom: Math.max(bottom, rel(40)) }]}>
      {hasSubject && (
        <View style={styles.subject}>
          {icon && (
            <GradientView gradient={palette.gradientCyanPurple} style={styles.tile}>
              <TileContent icon={icon} />
            </GradientView>
          )}
          {hasTexts && (
            <View style={styles.texts}>
              <PlioText type="bodyBold" color="black">
                {title}
              </PlioText>
              <PlioText type="helper" color="black70">
                {subtitle}
              </PlioText>
            </View>
          )}
        </View>
      )}
      <View style={[styles.price, hasSubject ? styles.belowSubject : styles.besideClose]}>
        <CoreIcon icon="gem" size={rel(32)} />
        <PlioText type="headingBold" color="black" customStyle={styles.amount}>
          {localizeNumber(String(gems))}
        </PlioText>
        <View style={styles.buy}>
          <CoreButtonPrimary
            variant="cta"
            label={staticTr(t("Buy"))}
            disabled={isBuyDisabled}
            onPress={onBuy}
          />
        </View>
      </View>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={staticTr(t("Close"))}
        hitSlop={rel(12)}
        onPress={onClose}
        style={styles.close}
      >
        <CoreIcon icon="close" color="black50" />
      </TouchableOpacity>
    </View>
  );
};

/**
 * Shared by the tile and the avatar in it, so that the two stay the same size. The tile hides its
 * overflow, which cuts the content to the rounded corners.
 */
const TILE_SIZE = rel(56);

/**
 * The close button is positioned absolutely and takes up no room in the layout. That is why
 * besideClose keeps a right margin of rel(32): without it, the buy button could end up under the
 * close button. lowBox comes after box in the style array, so its top padding of rel(24) replaces
 * rel(40). belowSubject draws the line between subject and price.
 */
const styles = StyleSheet.create({
  box: {
    gap: rel(8),
    paddingTop: rel(40),
    paddingHorizontal: rel(16),
    borderTopLeftRadius: rel(16),
    borderTopRightRadius: rel(16),
    backgroundColor: palette.whisper,
  },
  lowBox: { paddingTop: rel(24) },
  subject: { flexDirection: "row", gap: rel(12) },
  tile: {
    width: TILE_SIZE,
    height: TILE_SIZE,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: rel(2),
    borderColor: palette.white,
    borderRadius: rel(12),
    overflow: "hidden",
  },
  image: { width: rel(40), height: rel(40) },
  texts: { flex: 1, justifyContent: "center" },
  price: { flexDirection: "row", alignItems: "center", gap: rel(8) },
  belowSubject: { paddingTop: rel(16), borderTopWidth: 1, borderColor: palette.black10 },
  besideClose: { marginRight: rel(32) },
  amount: { flex: 1 },
  buy: { minWidth: rel(128) },
  close: { position: "absolute", top: rel(12), right: rel(12) },
});
