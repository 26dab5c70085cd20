/*
 * Places an avatar, a game preview or a bundled image across the edge of a pop-up's card.
 * `frameOf` picks the size from the kind of image and the orientation. Both the picture's offset
 * and the card's padding come from `overhangOf`, so the two stay in step when a size changes.
 */
import { Image, StyleSheet, View } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import { PlioUserAvatarWithStatusIndicator } from "@/components/avatar/PlioUserAvatarWithStatusIndicator";
import type { NativeAsset } from "@/components/images/nativeAssets";
import { rel } from "@/components/tokens/sizes";

/**
 * The kinds are told apart by their keys, not their values, so an `avatar` of null still counts as
 * an avatar.
 */
export type PopUpImage =
  | { avatar: Avatar | null; composite?: boolean; onlineStatus?: string | null; joinable?: boolean }
  | { gamePreviewUrl: string }
  | NativeAsset;

const circle = (diameter: number) => ({
  width: rel(diameter),
  height: rel(diameter),
  borderRadius: rel(diameter) / 2,
});

/**
 * The landscape preview is about 0.7 times the portrait one, corners included: 16 × 0.7 = 11.2.
 */
const frames = {
  portrait: {
    round: circle(120),
    gamePreview: { width: rel(114.33), height: rel(160), borderRadius: rel(16) },
  },
  landscape: {
    round: circle(80),
    gamePreview: { width: rel(80), height: rel(111.95), borderRadius: rel(11.2) },
  },
};

const frameOf = (image: PopUpImage, isLandscape: boolean) => {
  const { gamePreview, round } = frames[isLandscape ? "landscape" : "portrait"];
  // An image with both keys counts as an avatar, in line with the order of the checks in
  // `PopUpPicture`.
  return "gamePreviewUrl" in image && !("avatar" in image) ? gamePreview : round;
};

/** Half of the picture stands out of the card, at its top or, in landscape, at its left. */
export const overhangOf = (image: PopUpImage | undefined, isLandscape: boolean): number => {
  if (!image) return 0;
  const { width, height } = frameOf(image, isLandscape);
  // A game preview gives rel(160) / 2 in portrait and rel(80) / 2 in landscape.
  return (isLandscape ? width : height) / 2;
};

type PopUpPictureProps = { image: PopUpImage; isLandscape: boolean };

export const PopUpPicture = ({ image, isLandscape }: PopUpPictureProps) => {
  const frame = frameOf(image, isLandscape);
  // Negative, to move the picture outwards past the card's edge. The card must not clip its
  // content, or the outer half would vanish.
  const overhang = -overhangOf(image, isLandscape);
  return (
    <View style={isLandscape ? [styles.atLeft, { left: overhang }] : [styles.atTop, { top: overhang }]}>
      {"avatar" in image ? (
        <PlioUserAvatarWithStatusIndicator
          diameter={frame.width}
          avatar={image.avatar}
          composite={image.composite}
          onlineStatus={image.onlineStatus ?? null}
          joinable={image.joinable}
        />
      ) : (
        <Image
          source={"gamePreviewUrl" in image ? { uri: image.gamePreviewUrl } : image}
          style={[frame, styles.clipped]}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  atTop: { position: "absolute", left: 0, right: 0, alignItems: "center" },
  atLeft: { position: "absolute", top: 0, bottom: 0, justifyContent: "center" },
  clipped: { overflow: "hidden" },
});
