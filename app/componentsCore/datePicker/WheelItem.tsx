/*
 * Draws one row of the wheel, either an empty spacer or a label whose size and opacity follow the
 * scroll offset. The animated style reads the shared offset itself, so the look changes during
 * scrolling without a React render.
 */
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle, type SharedValue } from "react-native-reanimated";
import { PlioText } from "@/components/PlioText";
import { emptyFillCount, itemHeight } from "./wheelSizes";

const reach = emptyFillCount * itemHeight;

/** The further a row is from the wheel's middle, the smaller and fainter it is. */
export const rowLook = (distance: number) => {
  "worklet";
  // In the middle, opacity and scale are both 1. At `reach` they are about 0.03 and 0.14, and more
  // than one unit beyond it the row is invisible.
  if (distance > reach + 1) return { opacity: 0, scale: 1 };
  const turn = Math.min(distance / reach, 1);
  return {
    opacity: 1 - Math.sqrt(1 - (1 - 0.75 * turn) ** 2),
    scale: Math.sqrt(1 - (0.99 * turn) ** 2),
  };
};

export type WheelOption = { key: string; value: number; label: string };
export type WheelRow = WheelOption | { key: string; empty: true };

type WheelItemProps = {
  item: WheelRow;
  /** Includes the empty rows at the start. */
  index: number;
  scrollOffset: SharedValue<number>;
};

/**
 * A component of its own, so that empty rows do not run the animated style hook.
 */
const OptionRow = ({ label, index, scrollOffset }: Omit<WheelItemProps, "item"> & { label: string }) => {
  const style = useAnimatedStyle(() => {
    // The offset at which this row is in the middle: 0 for the first option, whose index is
    // `emptyFillCount`.
    const centre = (index - emptyFillCount) * itemHeight;
    const { opacity, scale } = rowLook(Math.abs(scrollOffset.get() - centre));
    return { opacity, transform: [{ scale }] };
  }, [index]);
  return (
    <Animated.View style={[styles.row, style]}>
      <PlioText type="subheading" color="white">
        {label}
      </PlioText>
    </Animated.View>
  );
};

export const WheelItem = ({ item, index, scrollOffset }: WheelItemProps) =>
  "empty" in item ? (
    <View style={styles.row} />
  ) : (
    <OptionRow label={item.label} index={index} scrollOffset={scrollOffset} />
  );

const styles = StyleSheet.create({
  row: { height: itemHeight, alignItems: "center", justifyContent: "center" },
});
