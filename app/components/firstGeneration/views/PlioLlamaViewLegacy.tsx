/*
 * Shows a body on a coloured screen, either filling it or below a strip of art. `isFullScreen`
 * decides three things together: whether the art is there, the top padding that leaves it visible
 * and the body's rounded corners. `LlamaBody` replaces the children with a spinner while `loading`
 * is set.
 */
import type { ReactNode } from "react";
import { Image, StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { theme } from "@/components/tokens/theme";
import { platform } from "@/platform/platform";
import { LlamaBody } from "./LlamaBody";

type PlioLlamaViewLegacyProps = {
  backgroundColor?: ColorValue;
  children?: ReactNode;
  loading?: boolean;
  mainContainerStyle?: StyleProp<ViewStyle>;
  blurredImage?: boolean;
  /** Without the art above it. */
  isFullScreen: boolean;
};

export const PlioLlamaViewLegacy = ({
  backgroundColor = theme.colors.llamaPrimaryBackground,
  children,
  loading = false,
  mainContainerStyle,
  blurredImage = false,
  isFullScreen,
}: PlioLlamaViewLegacyProps) => {
  // The art is positioned absolutely, so the screen's top padding pushes down only the body. The
  // art goes on behind it and shows at the cut corners.
  const hasArt = !isFullScreen;
  return (
    <View style={[styles.screen, { backgroundColor }, hasArt && styles.belowArt]}>
      {hasArt && (
        <Image
          source={nativeAssets.artSplashScreenBackground}
          blurRadius={blurredImage ? BLUR_RADIUS : 0}
          style={styles.art}
        />
      )}
      <LlamaBody loading={loading} style={[styles.body, hasArt && styles.shoulders, mainContainerStyle]}>
        {children}
      </LlamaBody>
    </View>
  );
};

/**
 * These constants may stand below the component because it reads them only when it renders, after
 * the module has loaded.
 */
const BLUR_RADIUS = platform.OS === "ios" ? 8 : 4;
const { llamaRadius, llamaZoneHeight } = theme.values;

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "flex-end" },
  belowArt: { paddingTop: llamaZoneHeight },
  art: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
  body: {
    flex: 1,
    justifyContent: "center",
    paddingTop: 40,
    overflow: "hidden",
    zIndex: 1,
    backgroundColor: theme.colors.viewPrimaryBackground,
  },
  shoulders: { borderTopLeftRadius: llamaRadius, borderTopRightRadius: llamaRadius },
});
