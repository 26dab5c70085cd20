/*
 * Draws one lilac line of text, centred vertically in a row whose height is fixed at `rel(58)`.
 */
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";

export const Heading = ({ label }: { label: string }) => (
  <View style={styles.heading}>
    <PlioText type="smallBold" color="lilac">
      {label}
    </PlioText>
  </View>
);

const styles = StyleSheet.create({ heading: { height: rel(58), justifyContent: "center" } });
