/*
 * Shows a game's player count beside an icon: 2 and 4 give "2-4", while 2 and 2, or a max below
 * min, give just "2".
 */
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { skipTr } from "@/translation/tr";

/** How many can play. */
export const PlayersBadgeNew = ({ min, max }: { min: number; max: number }) => (
  <View style={styles.row}>
    <CoreIcon icon="friends" size={rel(16)} color="nobel" />
    <PlioText type="helperBold" color="nobel">
      {skipTr(max > min ? `${min}-${max}` : String(min))}
    </PlioText>
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: "row", alignItems: "center", gap: rel(4) } });
