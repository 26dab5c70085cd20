import {
  Pressable as BasePressable,
  TouchableOpacity as BaseTouchableOpacity,
  View,
  type PressableProps,
  type PressableStateCallbackType,
  type TouchableOpacityProps,
} from "react-native";

type HitSlop = PressableProps["hitSlop"];

/** A browser ignores `hitSlop`, so an invisible view around the button takes the touches there. */
const TouchMargin = ({ hitSlop }: { hitSlop: HitSlop }) => {
  if (hitSlop === null || hitSlop === undefined) return null;
  const insets =
    typeof hitSlop === "number" ? { top: hitSlop, bottom: hitSlop, left: hitSlop, right: hitSlop } : hitSlop;
  const { top = 0, bottom = 0, left = 0, right = 0 } = insets;
  return <View style={{ position: "absolute", top: -top, bottom: -bottom, left: -left, right: -right }} />;
};

/** What is hidden from screen readers cannot be reached with the Tab key either. */
const tabStop = ({ accessible, focusable }: Pick<PressableProps, "accessible" | "focusable">) =>
  accessible !== false && focusable !== false;

export const Pressable = ({ hitSlop, children, ...props }: PressableProps) => (
  <BasePressable {...props} tabIndex={tabStop(props) ? props.tabIndex : -1}>
    {(state: PressableStateCallbackType) => (
      <>
        <TouchMargin hitSlop={hitSlop} />
        {typeof children === "function" ? children(state) : children}
      </>
    )}
  </BasePressable>
);

export const TouchableOpacity = ({ hitSlop, children, ...props }: TouchableOpacityProps) => (
  <BaseTouchableOpacity {...props} focusable={tabStop(props)}>
    <TouchMargin hitSlop={hitSlop} />
    {children}
  </BaseTouchableOpacity>
);
