/*
 * Builds a `FlatList` component that wraps its rows in an animated view with the given animations.
 * Call it once, outside rendering: a new call makes new component types, and React would then
 * mount the whole list again.
 */
import type { ComponentProps, Ref } from "react";
import { FlatList, type CellRendererProps, type FlatListProps } from "react-native";
import Animated from "react-native-reanimated";

type Animations = Pick<ComponentProps<typeof Animated.View>, "layout" | "entering" | "exiting">;

/** Makes a list whose rows move when others come or go. */
export const createAnimatedList = (animations: Animations) => {
  // Passes on `onLayout`, through which the list measures its rows.
  const Cell = <Item,>({ children, style, onLayout, onFocusCapture }: CellRendererProps<Item>) => (
    <Animated.View {...animations} {...{ onFocusCapture }} onLayout={onLayout} style={style}>
      {children}
    </Animated.View>
  );
  return function AnimatedList<Item>(props: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) {
    return <FlatList {...props} CellRendererComponent={Cell} />;
  };
};
