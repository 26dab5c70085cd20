import { Children, type ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

/** Shows the variants of one component below each other, for the component catalogue. */
export const StoryColumn = ({ children }: { children: ReactNode }) => (
  <View style={styles.column}>
    {Children.map(children, (child, index) => (
      <>
        {index > 0 && <View style={styles.spacer} />}
        {child}
      </>
    ))}
  </View>
);

export const doNothing = () => undefined;

const styles = StyleSheet.create({
  column: {
    flex: 1,
    justifyContent: "center",
    paddingHorizontal: rel(16),
    backgroundColor: palette.nightfall,
  },
  spacer: { height: rel(16) },
});
