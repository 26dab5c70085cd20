/*
 * Draws a section's title between two thin lines, which share the remaining width equally and so
 * keep the title centred. `highlighted` changes the colour of the title, not of the lines.
 */
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

type SectionTitleProps = { title: string; highlighted: boolean };

export const SectionTitle = ({ title, highlighted }: SectionTitleProps) => (
  <View style={styles.row}>
    <View style={styles.line} />
    <PlioText type="bodyBold" color={highlighted ? "goldenPoppy" : "white"}>
      {title}
    </PlioText>
    <View style={styles.line} />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: rel(12) },
  line: { flex: 1, height: 1, backgroundColor: palette.white30 },
});
