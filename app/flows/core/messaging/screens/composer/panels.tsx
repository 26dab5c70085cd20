/** Parts that the panels for phrases and for stickers share. */
import type { ReactNode } from "react";
import { ScrollView, StyleSheet, View, type ScrollViewProps, type ViewProps } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { canUseRemoveClippedSubviews } from "@/components/lists/canUseRemoveClippedSubviews";
import { rel } from "@/components/tokens/sizes";

/**
 * Fills the height that the composer gives to the panel.
 */
export const MsgItemsContainer = ({ children }: { children: ReactNode }) => (
  <View style={styles.container}>{children}</View>
);

/**
 * The caller's props, including `ref`, are spread first, so the settings below win over them. The
 * bottom inset is part of the content, which lets the last row scroll clear of the screen's edge.
 */
export const MsgItemsScrollView = (props: ScrollViewProps & { ref?: React.Ref<ScrollView> }) => {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      {...props}
      removeClippedSubviews={canUseRemoveClippedSubviews}
      showsVerticalScrollIndicator={false}
      contentContainerStyle={[styles.content, { paddingBottom: bottom }]}
    />
  );
};

/**
 * Phrases wrap onto new lines here, while sticker columns stand side by side.
 */
export const MsgItemsSection = (props: Pick<ViewProps, "children" | "onLayout">) => (
  <View {...props} style={styles.section} />
);

const styles = StyleSheet.create({
  container: { flex: 1, paddingBottom: 8 },
  content: { paddingHorizontal: rel(16) },
  section: { flexDirection: "row", flexWrap: "wrap" },
});
