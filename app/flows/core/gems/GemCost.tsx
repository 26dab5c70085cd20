/*
 * Draws a number of gems as a small pill, with the gem icon before the number, which goes through
 * `localizeNumber` as a string.
 */
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { localizeNumber } from "@/translation/numbers";

/**
 * Also sets the corner radius, which is half of it, so the ends stay round if the height changes.
 */
export const gemCostHeight = rel(18);

export const GemCost = ({ gems }: { gems: number }) => (
  <View style={styles.pill}>
    <CoreIcon icon="gem" size={rel(16)} />
    <PlioText type="microBold" color="white">
      {localizeNumber(String(gems))}
    </PlioText>
  </View>
);

/**
 * Short numbers share the minimum width; longer ones widen the pill.
 */
const styles = StyleSheet.create({
  pill: {
    minWidth: rel(56),
    height: gemCostHeight,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: rel(2),
    paddingHorizontal: rel(8),
    borderRadius: gemCostHeight / 2,
    backgroundColor: palette.white15,
  },
});
