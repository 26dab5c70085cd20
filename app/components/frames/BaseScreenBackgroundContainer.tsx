/*
 * Puts a screen's children on a gradient, an image or a plain colour. The chosen background is
 * itself the container and fills its parent. A type without a check of its own falls through to
 * the plain one.
 */
import type { ReactNode } from "react";
import { ImageBackground, StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";

export type BackgroundType = "gradient" | "image" | "plain";

/**
 * Changing `type` swaps the root component, so React mounts the children anew and they lose their
 * state.
 */
export const BaseScreenBackgroundContainer = ({
  type,
  children,
}: {
  type: BackgroundType;
  children?: ReactNode;
}) => {
  if (type === "gradient")
    return (
      <GradientView gradient={palette.gradientDeepPurple} style={styles.screen}>
        {children}
      </GradientView>
    );
  if (type === "image")
    return (
      <ImageBackground source={nativeAssets.artLoginBackground} style={styles.screen}>
        {children}
      </ImageBackground>
    );
  return <View style={[styles.screen, styles.plain]}>{children}</View>;
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  plain: { backgroundColor: palette.darkViolet },
});
