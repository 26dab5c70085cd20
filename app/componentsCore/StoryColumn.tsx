/*
 * Gives the catalogue's stories a scrolling dark page and a shared idle press handler. A spacer
 * goes before each child but the first, so three children get two gaps.
 */
import { Children, type ReactNode } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

/** For the component catalogue: shows the variants of one component below each other. */
export const StoryColumn = ({ children }: { children: ReactNode }) => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.column}>
    {Children.map(children, (child, index) => (
      <>
        {index > 0 && <View style={styles.spacer} />}
        {child}
      </>
    ))}
  </ScrollView>
);

export const doNothing = () => undefined;

/**
 * `flexGrow` lets a short column fill the page and sit in its centre, while a long one grows past
 * it and scrolls.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  column: { flexGrow: 1, justifyContent: "center", paddingHorizontal: rel(16) },
  spacer: { height: rel(16) },
});
