import type { ReactNode } from "react";
import { ImageBackground, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { theme } from "@/components/tokens/theme";

/** Draws a story above a picture of a running game. */
export const GameDecorator = (story: () => ReactNode) => (
  <View style={styles.area}>
    <ImageBackground source={nativeAssets.fixtureGameScreenshot} style={[styles.layer, styles.centered]} />
    <View style={[styles.layer, { backgroundColor: theme.colors.gameOverlayBackground }]} />
    <View style={[styles.layer, styles.story]}>{story()}</View>
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1 },
  layer: StyleSheet.absoluteFill,
  centered: { alignItems: "center", justifyContent: "center" },
  story: { pointerEvents: "box-none" },
});
