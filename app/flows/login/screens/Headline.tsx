/*
 * Shows a centred title with an optional text below it. When the text is left out, its element is
 * not rendered, so the gap between the two disappears as well.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";

/**
 * The text is a node, so a caller can pass nested, styled pieces.
 */
export const Headline = ({ title, text }: { title: string; text?: ReactNode }) => (
  <View style={styles.texts}>
    <PlioText type="extraLargeBold" color="white" align="center">
      {title}
    </PlioText>
    {text && (
      <PlioText type="body" color="white" align="center">
        {text}
      </PlioText>
    )}
  </View>
);

// Stretched, so that a long address breaks within the screen.
const styles = StyleSheet.create({ texts: { alignSelf: "stretch", gap: rel(12) } });
