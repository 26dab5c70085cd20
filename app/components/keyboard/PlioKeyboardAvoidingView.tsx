import { useLayoutEffect, useRef, type ReactNode } from "react";
import {
  LayoutAnimation,
  StyleSheet,
  View,
  type LayoutAnimationConfig,
  type StyleProp,
  type ViewStyle,
} from "react-native";
import { theme } from "@/components/tokens/theme";
import { useCoreTabBarHeight } from "../tokens/useCoreTabBarHeight";
import { platform } from "@/platform/platform";
import { KeyboardDismissArea } from "./KeyboardDismissArea";
import { useKeyboardState } from "./useKeyboardState";

type PlioKeyboardAvoidingViewProps = {
  children?: ReactNode;
  animated?: boolean;
  /** Whether the screen stands above the bottom tab bar. */
  bottomTabsVisible?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Whether a field takes the focus at once. Android then leaves room for the keyboard from the start. */
  autoFocus?: boolean;
};

const layoutAnimation = (duration: number, type: "keyboard" | "easeOut"): LayoutAnimationConfig => ({
  duration,
  create: { type, property: "opacity" },
  update: { type },
  delete: { type, property: "opacity" },
});

const withKeyboard = layoutAnimation(250, "keyboard");
const afterKeyboard = layoutAnimation(150, "easeOut");

type FrameProps = Omit<PlioKeyboardAvoidingViewProps, "animated" | "autoFocus"> & { isPadded: boolean };

const Frame = ({ children, bottomTabsVisible = false, containerStyle, isPadded }: FrameProps) => {
  const { keyboardHeight } = useKeyboardState();
  const tabBarHeight = useCoreTabBarHeight();
  const paddingBottom = keyboardHeight - (bottomTabsVisible ? tabBarHeight : 0);
  return (
    <KeyboardDismissArea>
      <View style={[styles.container, containerStyle, isPadded && { paddingBottom }]}>{children}</View>
    </KeyboardDismissArea>
  );
};

export const PlioKeyboardAvoidingViewIos = ({
  animated = true,
  autoFocus: _autoFocus,
  ...frameProps
}: PlioKeyboardAvoidingViewProps) => {
  const { isKeyboardShown } = useKeyboardState();

  useLayoutEffect(() => {
    if (animated) LayoutAnimation.configureNext(withKeyboard);
  }, [animated, isKeyboardShown]);

  return <Frame {...frameProps} isPadded={isKeyboardShown} />;
};

export const PlioKeyboardAvoidingViewAndroid = ({
  animated = true,
  autoFocus = false,
  ...frameProps
}: PlioKeyboardAvoidingViewProps) => {
  const { isKeyboardShown } = useKeyboardState();
  const awaitsKeyboard = useRef(autoFocus);

  useLayoutEffect(() => {
    awaitsKeyboard.current = false;
  }, []);

  useLayoutEffect(() => {
    if (animated && !isKeyboardShown) LayoutAnimation.configureNext(afterKeyboard);
  }, [animated, isKeyboardShown]);

  // oxlint-disable-next-line react/refs -- the first drawing alone makes room for a keyboard that is still to come
  return <Frame {...frameProps} isPadded={isKeyboardShown || awaitsKeyboard.current} />;
};

/** Keeps the fields of a screen above the keyboard. A tap beside them closes it. */
export const PlioKeyboardAvoidingView = (props: PlioKeyboardAvoidingViewProps) =>
  platform.OS === "ios" ? (
    <PlioKeyboardAvoidingViewIos {...props} />
  ) : (
    <PlioKeyboardAvoidingViewAndroid {...props} />
  );

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: theme.colors.viewPrimaryBackground },
});
