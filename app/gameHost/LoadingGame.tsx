import { useAtomValue } from "jotai";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { VectorAnimation, type AnimationObject } from "@/components/VectorAnimation";
import { GamePreview, gamePreviewBottomOffset, gamePreviewTopOffset } from "@/componentsCore/GamePreview";
import { staticTr, t } from "@/translation/tr";
import { getLoadingSubtitles } from "./loadingSubtitles";

const LoaderAnimation = require("../../assets/animations/gameLoader.json") as AnimationObject;

const Loader = () => <VectorAnimation animation={LoaderAnimation} style={styles.loader} />;

type LoadingGameProps = { previewImgUrl?: string | null; title?: string | null };

/** Covers the game while it loads and fetches the state of the round. */
export const LoadingGame = ({ previewImgUrl, title }: LoadingGameProps) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const [subtitles] = useState(getLoadingSubtitles);
  return (
    <View style={styles.screen}>
      <GamePreview
        previewImgUrl={previewImgUrl}
        title={title ? staticTr(t("Loading {title}...", { title })) : ""}
        subtitles={subtitles}
      />
      <View style={[styles.middle, isLandscape && styles.middleLandscape]}>
        <Loader />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  middle: {
    position: "absolute",
    top: gamePreviewTopOffset,
    bottom: gamePreviewBottomOffset,
    left: 0,
    right: 0,
    alignItems: "center",
    justifyContent: "center",
  },
  middleLandscape: { top: 0, bottom: 0, left: rel(16), alignItems: "flex-start" },
  loader: { width: rel(72), height: rel(72) },
});
