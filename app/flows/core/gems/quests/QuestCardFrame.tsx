/*
 * Gives quest cards a common box of fixed height, with the border laid over the children so that
 * pictures cannot cover it, while touches pass through to the buttons beneath.
 */
import type { ReactNode } from "react";
import { StyleSheet, View, type StyleProp, type ViewStyle } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

type QuestCardFrameProps = { children: ReactNode; style?: StyleProp<ViewStyle> };

/**
 * The caller's style comes last and therefore wins over the card's own.
 */
export const QuestCardFrame = ({ children, style }: QuestCardFrameProps) => (
  <View style={[styles.card, style]}>
    {children}
    <View style={styles.border} />
  </View>
);

const RADIUS = rel(8);

const styles = StyleSheet.create({
  card: { height: rel(92), borderRadius: RADIUS, backgroundColor: palette.plum, overflow: "hidden" },
  border: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1,
    borderColor: palette.white30,
    borderRadius: RADIUS,
    pointerEvents: "none",
  },
});
