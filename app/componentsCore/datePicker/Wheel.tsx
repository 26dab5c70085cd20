/*
 * Shows options as a scrolling column and reports the one that comes to rest in the middle. The
 * scroll hook calls back when the wheel settles, the option at that offset goes to the owner, and
 * a short timer then checks whether the wheel still matches `value`. Refs carry the timer, the
 * current settle function and the newest props between renders.
 */
import { useCallback, useEffect, useMemo, useRef } from "react";
import { StyleSheet, View, type FlatList } from "react-native";
import Animated from "react-native-reanimated";
import { rel } from "@/components/tokens/sizes";
import { fixedItemLayout } from "@/components/lists/fixedItemLayout";
import { safeScrollToIndex } from "@/components/lists/safeScrollToIndex";
import { useValueRef } from "@/utils/useValueRef";
import { useWheelScroll } from "./useWheelScroll";
import { WheelItem, type WheelOption, type WheelRow } from "./WheelItem";
import { emptyFillCount, itemHeight, verticalSize, wheelHeight } from "./wheelSizes";

const ALIGN_AFTER_MS = 100;

/**
 * Empty rows at both ends let the first and the last option reach the middle. `from` keeps the
 * keys of the two groups distinct within one list.
 */
const emptyRows = (from: number): WheelRow[] =>
  Array.from({ length: emptyFillCount }, (_, index) => ({ key: `empty-${from + index}`, empty: true }));
const rowsAbove = emptyRows(0);
const rowsBelow = emptyRows(emptyFillCount);

const getItemLayout = fixedItemLayout(itemHeight);

type WheelProps = {
  options: WheelOption[];
  value: number;
  onChange: (value: number) => void;
  position: "left" | "inner" | "right";
};

/** A list that stops with an option in its middle. If the owner does not accept that one, it goes back to `value`. */
export const Wheel = ({ options, value, onChange, position }: WheelProps) => {
  const list = useRef<FlatList>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Filled in by the effect below, so that the callback given to the scroll hook can stay the same
  // for the wheel's whole life.
  const settle = useRef<(offset: number) => void>(undefined);
  const selectedIndex = options.findIndex((option) => option.value === value);
  const latest = useValueRef({ options, value, onChange, selectedIndex });

  const { scrollOffset, isMoving, listProps } = useWheelScroll({
    list,
    initialOffset: Math.max(selectedIndex, 0) * itemHeight,
    optionCount: options.length,
    onSettle: useCallback((offset: number) => settle.current?.(offset), []),
  });

  useEffect(() => {
    // Compares whole rows, so an offset of 2.2 rows counts as being at row 2. A value that is not
    // among the options has index -1 and leaves the wheel alone. While the wheel is moving, the
    // check is put off rather than pulling it away from the user.
    const align = () => {
      const index = latest.current.selectedIndex;
      if (index < 0 || Math.round(scrollOffset.get() / itemHeight) === index) return;
      if (isMoving()) alignSoon();
      else safeScrollToIndex(list.current, { index, animated: false });
    };
    // Clearing first means that at most one check is waiting.
    const alignSoon = () => {
      clearTimeout(timer.current);
      timer.current = setTimeout(align, ALIGN_AFTER_MS);
    };
    settle.current = (offset) => {
      const option = latest.current.options[Math.round(offset / itemHeight)];
      if (option && option.value !== latest.current.value) latest.current.onChange(option.value);
      // Gives the owner time to pass the new `value`, before the wheel goes back to the old one.
      alignSoon();
    };
    // Runs again when the selected index changes, so the wheel also follows a value set from
    // outside. The clean-up has by then cancelled the check that was waiting for the old index.
    align();
    return () => clearTimeout(timer.current);
  }, [isMoving, latest, scrollOffset, selectedIndex]);

  // Offsets count from the first option, although the list starts with empty rows: at offset 0
  // those fill the space above the middle. Scrolling the list to index 3 therefore centres option
  // 3, with nothing to add.
  const rows = useMemo(() => [...rowsAbove, ...options, ...rowsBelow], [options]);
  return (
    <View
      style={[
        styles.wheel,
        position !== "right" && styles.spaceLeft,
        position !== "left" && styles.spaceRight,
      ]}
    >
      <Animated.FlatList
        {...listProps}
        ref={list}
        id={`wheel-${position}`}
        data={rows}
        renderItem={({ item, index }) => <WheelItem item={item} index={index} scrollOffset={scrollOffset} />}
        getItemLayout={getItemLayout}
        initialScrollIndex={Math.max(selectedIndex, 0)}
        initialNumToRender={verticalSize}
        maxToRenderPerBatch={verticalSize}
        windowSize={27}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        nestedScrollEnabled
      />
    </View>
  );
};

const styles = StyleSheet.create({
  wheel: { flex: 1, height: wheelHeight },
  spaceLeft: { paddingLeft: rel(16) },
  spaceRight: { paddingRight: rel(16) },
});
