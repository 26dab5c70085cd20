import { useAtomValue } from "jotai";
import { useEffect, useRef, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { orientationAtom, orientationRoomTopMenuAlignAtom } from "@/components/orientation/orientationAtoms";
import {
  ROOM_HEADER_HEIGHT,
  ROOM_HEADER_LANDSCAPE_PADDING_VERTICAL,
  ROOM_HEADER_LANDSCAPE_WIDTH,
  ROOM_HEADER_PADDING_HORIZONTAL,
  ROOM_HEADER_PADDING_TOP,
} from "@/components/orientation/roomHeaderSizes";
import { palette } from "@/components/tokens/palette";
import { androidLandscapeCenteringOffsetDifference, fullScreenTopPadding } from "@/components/tokens/theme";
import { Pressable } from "@/components/touch/touchables";
import { platform } from "@/platform/platform";
import { setStatusBarHidden } from "@/platform/statusBar";
import { RoomTopNavCollapsible } from "./RoomTopNavCollapsible";
import { SwipeArea } from "./SwipeArea";
import type { PanelState } from "./useRoomTopNavCollapsible";

type Side = "top" | "left" | "right";

/** The swipe that opens the panel, for each side where the bar can be. */
const opening = { top: "down", left: "right", right: "left" } as const;

/** Keeps the content in the middle of the screen: the padding on the far side is as wide as the bar. */
const contentPadding = (side: Side) => {
  if (side === "top") return { paddingTop: ROOM_HEADER_HEIGHT };
  const farPadding =
    platform.OS === "android"
      ? ROOM_HEADER_LANDSCAPE_WIDTH - androidLandscapeCenteringOffsetDifference
      : ROOM_HEADER_LANDSCAPE_WIDTH;
  return side === "left"
    ? { paddingLeft: ROOM_HEADER_LANDSCAPE_WIDTH, paddingRight: farPadding }
    : { paddingLeft: farPadding, paddingRight: ROOM_HEADER_LANDSCAPE_WIDTH };
};

type RoomTopNavProps = {
  menu: ReactNode;
  expandedMenu: ReactNode;
  content: ReactNode;
  state: PanelState;
  collapse: () => void;
  expand: () => void;
};

/** A bar at the edge of the screen, with a panel that slides out of it, above the content. */
export const RoomTopNav = ({ menu, expandedMenu, content, state, collapse, expand }: RoomTopNavProps) => {
  const orientation = useAtomValue(orientationAtom);
  const side = useAtomValue(orientationRoomTopMenuAlignAtom);
  const isLandscape = side !== "top";

  const laidOutFor = useRef(orientation);
  useEffect(() => {
    if (laidOutFor.current === orientation) return;
    laidOutFor.current = orientation;
    collapse();
  }, [collapse, orientation]);
  useEffect(() => {
    if (!isLandscape) return;
    setStatusBarHidden(true);
    return () => setStatusBarHidden(false);
  }, [isLandscape]);

  return (
    <View style={styles.screen}>
      <View key={isLandscape ? "landscape" : "portrait"} style={[styles.content, contentPadding(side)]}>
        {content}
      </View>
      {state === "expanded" && (
        <Pressable
          accessible={false}
          testID="besidePanel"
          onPress={collapse}
          style={[StyleSheet.absoluteFill, styles.besidePanel]}
        />
      )}
      <RoomTopNavCollapsible state={state} collapse={collapse}>
        {expandedMenu}
      </RoomTopNavCollapsible>
      <SwipeArea
        direction={opening[side]}
        onSwipe={expand}
        style={[styles.bar, isLandscape ? [styles.barBeside, { [side]: 0 }] : styles.barAbove]}
      >
        {menu}
      </SwipeArea>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1, backgroundColor: palette.nightfall },
  // A browser would show the pointer of a button all over the screen.
  besidePanel: { cursor: "auto" },
  bar: { position: "absolute", alignItems: "center", justifyContent: "space-between" },
  barAbove: {
    top: 0,
    left: 0,
    right: 0,
    flexDirection: "row",
    paddingTop: fullScreenTopPadding + ROOM_HEADER_PADDING_TOP,
    paddingHorizontal: ROOM_HEADER_PADDING_HORIZONTAL,
  },
  barBeside: {
    top: 0,
    bottom: 0,
    width: ROOM_HEADER_LANDSCAPE_WIDTH,
    paddingVertical: ROOM_HEADER_LANDSCAPE_PADDING_VERTICAL,
  },
});
