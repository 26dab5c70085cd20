import { useAtomValue } from "jotai";
import type { ReactNode } from "react";
import { ImageBackground, StyleSheet, View } from "react-native";
import { FadingEdge } from "@/components/frames/FadingEdge";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

/** The night sky behind a room without a game. Its upper edge fades into the dark header. */
export const NewRoomBackground = ({ children }: { children: ReactNode }) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  return (
    <ImageBackground
      source={isLandscape ? nativeAssets.artNewRoomBackgroundLandscape : nativeAssets.artNewRoomBackground}
      style={styles.sky}
    >
      {!isLandscape && (
        <View style={styles.edge}>
          <FadingEdge color={palette.nightfall} edge="bottom" height={rel(120)} />
        </View>
      )}
      {children}
    </ImageBackground>
  );
};

const styles = StyleSheet.create({
  sky: { flex: 1, alignItems: "center", justifyContent: "center" },
  edge: { position: "absolute", top: 0, left: 0, right: 0 },
});
