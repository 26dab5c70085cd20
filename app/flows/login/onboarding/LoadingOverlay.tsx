/*
 * Covers its parent with a dark layer and a loading icon in the middle.
 */
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreIcon } from "@/components/icons/CoreIcon";

/**
 * The icon is not inside the backdrop, whose opacity would fade it too.
 */
export const LoadingOverlay = () => (
  <>
    <View style={[StyleSheet.absoluteFill, styles.backdrop]} />
    <View style={[StyleSheet.absoluteFill, styles.centred]}>
      <CoreIcon icon="loading" size={rel(36)} />
    </View>
  </>
);

const styles = StyleSheet.create({
  backdrop: { backgroundColor: palette.nightfall, opacity: 0.8 },
  centred: { alignItems: "center", justifyContent: "center" },
});
