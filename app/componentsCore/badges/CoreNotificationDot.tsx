import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

const DIAMETER = rel(8);

/** Puts the dot's centre on the rim of a round element, halfway between its top and its right. */
const dotOffset = (width: number) => (width / 2) * (1 - Math.SQRT1_2) - DIAMETER / 2;

/** A dot on the upper right of its parent, which must be round. */
export const CoreNotificationDot = () => {
  const [offset, setOffset] = useState(0);
  return (
    <View style={styles.layer} onLayout={({ nativeEvent }) => setOffset(dotOffset(nativeEvent.layout.width))}>
      <View style={[styles.dot, { top: offset, right: offset }]} />
    </View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
  dot: {
    position: "absolute",
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: DIAMETER / 2,
    backgroundColor: palette.red,
    boxShadow: `0px 0px ${rel(3)}px ${palette.black50}`,
  },
});
