/*
 * Shows a large title above a smaller text, both white and centred, with space at the sides; the
 * caller passes strings that are already translated.
 */
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";

export const StepTexts = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.texts}>
    <PlioText type="extraLargeBold" color="white" align="center">
      {title}
    </PlioText>
    <PlioText type="body" color="white" align="center">
      {text}
    </PlioText>
  </View>
);

const styles = StyleSheet.create({ texts: { gap: rel(12), paddingHorizontal: rel(24) } });
