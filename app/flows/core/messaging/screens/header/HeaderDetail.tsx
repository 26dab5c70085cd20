/*
 * Holds the detail line and the row style that the group header and the friend header share, so
 * that both look alike.
 */
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";

type HeaderDetailProps = { text: string; hasArrow: boolean };

/** The small line below the name. The arrow says that a tap shows more. */
export const HeaderDetail = ({ text, hasArrow }: HeaderDetailProps) => (
  <View style={styles.line}>
    <PlioText type="small" color="veryLightGrey" numberOfLines={1}>
      {text}
    </PlioText>
    {hasArrow && <CoreIcon icon="arrowRightSmall" size={rel(12)} />}
  </View>
);

const styles = StyleSheet.create({ line: { flexDirection: "row", alignItems: "center" } });

/**
 * Used on the touchable of both headers; a change here moves the avatar and texts in each of them.
 */
export const headerStyles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: rel(8), paddingHorizontal: rel(8) },
});
