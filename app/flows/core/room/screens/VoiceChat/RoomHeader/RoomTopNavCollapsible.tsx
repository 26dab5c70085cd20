import { useAtomValue } from "jotai";
import { useEffect, type ReactNode } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { GradientView } from "@/components/GradientView";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationRoomTopMenuAlignAtom } from "@/components/orientation/orientationAtoms";
import { ROOM_HEADER_HEIGHT, ROOM_HEADER_LANDSCAPE_WIDTH } from "@/components/orientation/roomHeaderSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";
import { contentWidthLandscape, landscapePaddings, panelArrow } from "../../../components/headerPanelSizes";
import { SwipeArea } from "./SwipeArea";
import type { PanelState } from "./useRoomTopNavCollapsible";

const timing = { duration: 250, easing: Easing.inOut(Easing.quad) };

/** The position of the closed panel, and the swipe that closes it. */
const ways = {
  top: { x: 0, y: -150, closing: "up" },
  left: { x: -200, y: 0, closing: "left" },
  right: { x: 200, y: 0, closing: "right" },
} as const;

type RoomTopNavCollapsibleProps = { state: PanelState; collapse: () => void; children: ReactNode };

/** The panel that slides out from below the header's bar. */
export const RoomTopNavCollapsible = ({ state, collapse, children }: RoomTopNavCollapsibleProps) => {
  const side = useAtomValue(orientationRoomTopMenuAlignAtom);
  const { x, y, closing } = ways[side];
  const target = state === "expanded" ? 0 : 1;
  /** 0 when open, 1 when closed. */
  const driver = useSharedValue(target);
  useEffect(() => {
    driver.set(withTiming(target, timing));
  }, [driver, target]);

  const moving = useAnimatedStyle(() => {
    const progress = driver.get();
    return {
      display: progress > 0.99 ? "none" : "flex",
      opacity: 1 - progress,
      transform: [{ translateX: x * progress }, { translateY: y * progress }],
    };
  }, [x, y]);

  const isPortrait = side === "top";
  const arrow = (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={staticTr(t("Close"))}
      onPress={collapse}
      hitSlop={rel(16)}
      style={isPortrait ? styles.arrowBelow : styles.arrowBeside}
    >
      <Image
        source={isPortrait ? nativeAssets.iconRoomNavArrow : nativeAssets.iconRoomNavArrowLeft}
        resizeMode="contain"
        style={[
          isPortrait ? styles.arrow : styles.arrowUpright,
          side === "right" && { transform: [{ rotate: "180deg" }] },
        ]}
      />
    </TouchableOpacity>
  );

  return (
    <View style={[styles.frame, isPortrait ? styles.frameBelow : styles.frameBeside]}>
      <Animated.View style={[isPortrait ? styles.panel : [styles.panelBeside, { [side]: 0 }], moving]}>
        <SwipeArea direction={closing} onSwipe={collapse} style={!isPortrait && styles.filling}>
          <GradientView
            gradient={palette.gradientNightfall}
            style={
              isPortrait
                ? styles.contentBelow
                : [styles.contentBeside, side === "right" && styles.contentAtRight]
            }
          >
            {isPortrait ? (
              children
            ) : (
              <ScrollView
                showsVerticalScrollIndicator={false}
                style={styles.scroll}
                contentContainerStyle={styles.scrolled}
              >
                {children}
              </ScrollView>
            )}
            {arrow}
          </GradientView>
        </SwipeArea>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { position: "absolute", overflow: "hidden", pointerEvents: "box-none" },
  frameBelow: { top: ROOM_HEADER_HEIGHT, left: 0, right: 0, bottom: 0 },
  frameBeside: { top: 0, bottom: 0, left: ROOM_HEADER_LANDSCAPE_WIDTH, right: ROOM_HEADER_LANDSCAPE_WIDTH },
  panel: { width: "100%" },
  panelBeside: { position: "absolute", top: 0, bottom: 0, width: contentWidthLandscape },
  filling: { flex: 1 },
  scroll: { flex: 1, alignSelf: "stretch" },
  // The gradient is transparent, so the texts below would be seen.
  contentBelow: {
    backgroundColor: palette.nightfall,
    paddingHorizontal: rel(16),
    borderBottomLeftRadius: rel(24),
    borderBottomRightRadius: rel(24),
    overflow: "hidden",
  },
  contentBeside: {
    flex: 1,
    backgroundColor: palette.nightfall,
    flexDirection: "row",
    alignItems: "center",
    gap: landscapePaddings.arrow,
    paddingLeft: landscapePaddings.bar,
    paddingRight: landscapePaddings.edge,
  },
  contentAtRight: {
    flexDirection: "row-reverse",
    paddingLeft: landscapePaddings.edge,
    paddingRight: landscapePaddings.bar,
  },
  // On a low screen, the panel can be scrolled.
  scrolled: { flexGrow: 1, justifyContent: "center", paddingVertical: rel(8) },
  arrowBelow: { alignSelf: "center", paddingVertical: rel(12) },
  arrowBeside: { paddingVertical: rel(12) },
  arrow: { width: panelArrow.length, height: panelArrow.thickness },
  arrowUpright: { width: panelArrow.thickness, height: panelArrow.length },
});
