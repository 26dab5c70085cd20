/*
 * Draws a centred note in a grey pill. Without a handler it is disabled and has no button role, so
 * screen readers do not announce it as something to press.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

type PlioSystemMsgProps = { systemMsg: ReactNode; onPress?: () => void };

/** A short note in the middle of a conversation. */
export const PlioSystemMsg = ({ systemMsg, onPress }: PlioSystemMsgProps) => (
  <Pressable
    accessibilityRole={onPress && "button"}
    disabled={!onPress}
    onPress={onPress}
    style={styles.pill}
  >
    <PlioText type="small" color="veryLightGrey" align="center">
      {systemMsg}
    </PlioText>
  </Pressable>
);

/**
 * The fixed width makes long notes wrap, and the height grows with the text because none is set.
 */
const styles = StyleSheet.create({
  pill: {
    width: rel(240),
    alignSelf: "center",
    paddingVertical: rel(8),
    paddingHorizontal: rel(12),
    borderRadius: rel(8),
    backgroundColor: palette.christalle,
  },
});
