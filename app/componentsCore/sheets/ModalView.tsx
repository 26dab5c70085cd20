/*
 * Lays a modal background behind its children and puts them in a scroll view or a plain view. The
 * bottom safe area is kept free by an empty view after the content, and the keyboard is dismissed
 * when the screen appears.
 */
import { useEffect, type ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { ModalBackground } from "@/componentsCore/popUp/ModalBackground";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { headerHeight } from "@/components/tokens/headerSizes";
import { dismissKeyboard } from "@/platform/keyboard";

/**
 * `noScroll` suits children that scroll by themselves, such as a long list, which would lose its
 * windowing inside another vertical scroll view.
 */
type ModalViewProps = { children?: ReactNode; noScroll?: boolean; noSafeBottomOffset?: boolean };

/** The body of a screen that slides up over the current one, below a transparent header. */
export const ModalView = ({ children, noScroll = false, noSafeBottomOffset = false }: ModalViewProps) => {
  const { bottom } = useSafeAreaInsets();
  const isAnimated = Boolean(useDynamicFlags().dynamicFlags.animatedAllLayout);
  useEffect(dismissKeyboard, []);

  // Entering animations run only when a view mounts, so the flag is part of the key. If it
  // changes, the children are mounted anew and lose their state.
  return (
    <Animated.View
      key={String(isAnimated)}
      entering={isAnimated ? FadeIn.duration(400) : undefined}
      style={styles.screen}
    >
      <ModalBackground />
      {noScroll ? (
        <View style={styles.content}>{children}</View>
      ) : (
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
        >
          {children}
        </ScrollView>
      )}
      {!noSafeBottomOffset && <View style={{ height: bottom }} />}
    </Animated.View>
  );
};

/**
 * `flexGrow` lets short content fill the height and sit in the middle, while longer content can
 * still grow and scroll. `flex: 1` would tie it to the visible height.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: headerHeight },
  content: { flexGrow: 1, justifyContent: "center" },
});
