/*
 * Draws the preview of a game: its picture, faded at the edges into the background colour, with
 * the title and a changing subtitle on top. Orientation decides the layout. In portrait the texts
 * are centred over the lower part of the picture, and in landscape they stand at the left, with
 * the picture moved aside and faded at its sides too. A timer held by the subtitle hook swaps the
 * line while the component is mounted.
 */
import { useAtomValue } from "jotai";
import { useEffect, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { CachedImage } from "@/components/images/CachedImage";
import { nativeAssets } from "@/components/images/nativeAssets";
import { previewFromTop } from "@/components/images/previewFromTop";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { palette, type Gradient } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { withOpacity } from "@/components/tokens/withOpacity";

/**
 * Distances from the top and bottom of the area to the picture in portrait. In landscape
 * `pictureLandscape` sets both to 0.
 */
export const gamePreviewTopOffset = rel(32);
export const gamePreviewBottomOffset = rel(140);

/**
 * In milliseconds, so a subtitle stands for five seconds before the next draw.
 */
const SHOWN_FOR = 5000;

/**
 * `Math.random()` stays below 1, so the index stays in range: with three subtitles, 0.5 gives 1.5
 * and thus index 1. An empty list gives `undefined`, and no subtitle text is shown.
 */
const pick = (subtitles: string[]) => subtitles[Math.floor(Math.random() * subtitles.length)];

const useChangingSubtitle = (subtitles: string[]) => {
  const [subtitle, setSubtitle] = useState(() => pick(subtitles));
  // The effect depends on the identity of the array. A caller that builds a new array on each
  // render restarts the five seconds each time, so the list should be kept stable. A draw may also
  // hit the same line again, which leaves the text as it was.
  useEffect(() => {
    const changing = setInterval(() => setSubtitle(pick(subtitles)), SHOWN_FOR);
    // Without this, the old timer would go on beside the new one after a change of list, and after
    // unmounting.
    return () => clearInterval(changing);
  }, [subtitles]);
  return subtitle;
};

type GamePreviewProps = { previewImgUrl?: string | null; title: string; subtitles: string[] };

/** A game that is about to start. Its picture fades into the room's dark background at both ends. */
export const GamePreview = ({ previewImgUrl, title, subtitles }: GamePreviewProps) => {
  const subtitle = useChangingSubtitle(subtitles);
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  // Later siblings are painted over earlier ones, so the fades must follow the picture and the
  // texts must follow both. A `previewImgUrl` that is null, undefined or empty falls back to the
  // bundled picture.
  return (
    <View style={styles.area}>
      <View style={[styles.picture, isLandscape && styles.pictureLandscape]}>
        <View style={isLandscape ? previewFromTop : StyleSheet.absoluteFill}>
          {previewImgUrl ? (
            <CachedImage uri={previewImgUrl} style={StyleSheet.absoluteFill} />
          ) : (
            <Image source={nativeAssets.artNoGamePreview} style={styles.noPicture} />
          )}
        </View>
        <GradientView gradient={fromAbove} style={[styles.fade, styles.top]} />
        <GradientView gradient={fromBelow} style={[styles.fade, styles.bottom]} />
        {isLandscape && (
          <>
            <GradientView gradient={fromLeft} style={[styles.fadeBeside, styles.left]} />
            <GradientView gradient={fromRight} style={[styles.fadeBeside, styles.right]} />
          </>
        )}
      </View>
      <View style={[styles.texts, isLandscape && styles.textsLandscape]}>
        <PlioText type="subheadingBold" colorType="light" align={isLandscape ? "left" : "center"}>
          {title}
        </PlioText>
        <PlioText type="bodyBold" color="lilac" align={isLandscape ? "left" : "center"}>
          {subtitle}
        </PlioText>
      </View>
    </View>
  );
};

// Not `transparent`, which is a transparent black: the gradient would turn grey on its way.
const clear = withOpacity(palette.nightfall, 0);
const fromAbove: Gradient = { colors: [palette.nightfall, clear] };
const fromBelow: Gradient = { colors: [clear, palette.nightfall] };
/**
 * The angle of 90 turns the top-to-bottom gradient to run from left to right, so the solid colour
 * lies at the picture's left edge.
 */
const fromLeft: Gradient = { ...fromAbove, useAngle: true, angle: 90 };
const fromRight: Gradient = { ...fromBelow, useAngle: true, angle: 90 };

/**
 * The two vertical fades are each 60% high and so overlap in the middle fifth. The landscape
 * styles rely on being listed second in their style arrays, where they override the portrait
 * offsets.
 */
const styles = StyleSheet.create({
  area: { flex: 1, alignSelf: "stretch" },
  picture: {
    position: "absolute",
    top: gamePreviewTopOffset,
    bottom: gamePreviewBottomOffset,
    left: 0,
    right: 0,
    overflow: "hidden",
  },
  // Leaves room for the texts at the left.
  pictureLandscape: { top: 0, bottom: 0, left: rel(200) },
  noPicture: { width: "100%", height: "100%" },
  fade: { position: "absolute", left: 0, right: 0, height: "60%" },
  fadeBeside: { position: "absolute", top: 0, bottom: 0, width: "30%" },
  left: { left: 0 },
  right: { right: 0 },
  top: { top: 0 },
  bottom: { bottom: 0 },
  texts: { position: "absolute", left: rel(16), right: rel(16), bottom: rel(120), gap: rel(4) },
  textsLandscape: { right: "60%", bottom: rel(20) },
});
