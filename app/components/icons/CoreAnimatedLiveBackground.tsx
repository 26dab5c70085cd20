/*
 * Lays two square pictures over each other and turns them in opposite directions, the overlay
 * twice as fast as the backdrop. `big` picks the pair of pictures, and `semiTransparent` fades
 * both layers. The result is a fragment without a box of its own, so the layers are placed
 * relative to the parent.
 */
import { memo } from "react";
import { StyleSheet } from "react-native";
import { CachedImage } from "../images/CachedImage";
import { nativeAssets } from "../images/nativeAssets";
import { CoreRotating } from "./CoreRotating";

const art = {
  big: [nativeAssets.artLiveBackgroundBackdrop, nativeAssets.artLiveBackgroundOverlay],
  small: [nativeAssets.artLiveBackgroundBackdropSmall, nativeAssets.artLiveBackgroundOverlaySmall],
} as const;

type CoreAnimatedLiveBackgroundProps = { semiTransparent?: boolean; big?: boolean };

/** The moving lights behind everything that is live. The parent sets their size and clips them. */
export const CoreAnimatedLiveBackground = memo(function CoreAnimatedLiveBackground({
  semiTransparent = false,
  big = false,
}: CoreAnimatedLiveBackgroundProps) {
  const [backdrop, overlay] = art[big ? "big" : "small"];
  const layer = [styles.layer, semiTransparent && styles.semiTransparent];
  return (
    <>
      <CoreRotating turnDuration={5000} direction="clockwise" style={layer}>
        <CachedImage uri={backdrop.uri} style={styles.image} />
      </CoreRotating>
      <CoreRotating turnDuration={2500} direction="counterclockwise" style={layer}>
        <CachedImage uri={overlay.uri} style={styles.image} />
      </CoreRotating>
    </>
  );
});

/**
 * A layer is 100 + 2 * 22 = 144% as wide as its parent. Centred on a square parent, it covers it
 * at every angle, because the parent's diagonal is only 141% of its side.
 */
const styles = StyleSheet.create({
  layer: { position: "absolute", left: "-22%", right: "-22%", aspectRatio: 1 },
  semiTransparent: { opacity: 0.5 },
  image: { width: "100%", height: "100%" },
});
