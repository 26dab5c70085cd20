/*
 * Stacks up to three layers: the general picture at the bottom, the game's picture over it, and a
 * cover on top while loading is in progress. The layers are positioned absolutely, so the parent
 * has to have a size of its own.
 */
import { memo, useState } from "react";
import { Image, StyleSheet } from "react-native";
import Animated, { Easing, FadeOut } from "react-native-reanimated";
import { CachedImage } from "@/components/images/CachedImage";
import { nativeAssets } from "@/components/images/nativeAssets";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";

const fadeOut = FadeOut.duration(250).easing(Easing.ease);

const Placeholder = () => <Image source={nativeAssets.artNoGamePreview} style={styles.filling} />;

/** Hides the picture while it is only partly loaded. */
const Cover = () => (
  <Animated.View
    exiting={useDynamicFlags().dynamicFlags.animatedAllLayout ? fadeOut : undefined}
    style={StyleSheet.absoluteFill}
  >
    <Placeholder />
  </Animated.View>
);

type GamePreviewImageProps = { previewImgUrl?: string | null; noLoadingImage?: boolean };

/** Fills its parent. Until the picture is loaded, or without one, it shows a general picture. */
export const GamePreviewImage = memo(function GamePreviewImage({
  previewImgUrl,
  noLoadingImage = false,
}: GamePreviewImageProps) {
  // Starts as false, so a picture that settles without reporting progress never gets a cover that
  // would flash and fade.
  const [isLoading, setIsLoading] = useState(false);
  // An empty address counts as none, like null. The hook above must stay before these early
  // returns, because hooks have to run in the same order on each render.
  if (!previewImgUrl) return <Placeholder />;
  if (noLoadingImage) return <CachedImage isLarge uri={previewImgUrl} style={styles.filling} />;
  return (
    <>
      <Placeholder />
      <CachedImage
        isLarge
        uri={previewImgUrl}
        onProgress={() => setIsLoading(true)}
        onSettled={() => setIsLoading(false)}
        style={styles.filling}
      />
      {isLoading && <Cover />}
    </>
  );
});

const styles = StyleSheet.create({
  filling: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
});
