/*
 * Lays a body with rounded upper corners over a band of art at the top of the screen. The band is
 * positioned absolutely and takes no room in the layout, so the body's own margin decides where it
 * starts. `LlamaBody` swaps the children for a spinner while `loading` is set, and the extra style
 * centres that spinner.
 */
import type { ReactNode } from "react";
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { theme } from "@/components/tokens/theme";
import { LlamaBody } from "./LlamaBody";

type PlioLlamaViewProps = {
  children?: ReactNode;
  loading?: boolean;
  mainContainerStyle?: StyleProp<ViewStyle>;
};

/** A screen with rounded upper corners, below a band of art. */
export const PlioLlamaView = ({ children, loading = false, mainContainerStyle }: PlioLlamaViewProps) => (
  <View style={styles.screen}>
    <View style={styles.band}>
      <Image source={nativeAssets.artSplashScreenBackground} style={styles.art} />
    </View>
    <LlamaBody loading={loading} style={[styles.body, loading && styles.loading, mainContainerStyle]}>
      {children}
    </LlamaBody>
  </View>
);

const { viewPrimaryBackground } = theme.colors;
const { llamaRadius, llamaZoneHeight } = theme.values;
/**
 * Serves both as the body's top padding and as the band's extra height. The art thus runs on for
 * 40 below the body's upper edge and shows where the rounded corners are cut away.
 */
const BODY_PADDING = 40;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: viewPrimaryBackground },
  band: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    height: llamaZoneHeight + BODY_PADDING,
    overflow: "hidden",
  },
  art: { width: "100%", height: 800, marginTop: -100 },
  body: {
    flex: 1,
    marginTop: llamaZoneHeight,
    paddingTop: BODY_PADDING,
    borderTopLeftRadius: llamaRadius,
    borderTopRightRadius: llamaRadius,
    backgroundColor: viewPrimaryBackground,
  },
  loading: { justifyContent: "center" },
});
