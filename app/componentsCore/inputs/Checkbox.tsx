import { Image, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";

type CheckboxProps = { checked: boolean; disabled?: boolean };

/** Only shows whether something is chosen: the row around it takes the touches. */
export const Checkbox = ({ checked, disabled = false }: CheckboxProps) => (
  <View style={[styles.box, checked && styles.checked, disabled && styles.disabled]}>
    <Image source={nativeAssets.iconCheckmarkNew} style={[styles.mark, !checked && styles.hidden]} />
  </View>
);

const styles = StyleSheet.create({
  box: {
    width: rel(24),
    height: rel(24),
    alignItems: "center",
    justifyContent: "center",
    borderWidth: rel(1),
    borderRadius: rel(4),
    borderColor: palette.veryLightGrey,
  },
  checked: { borderColor: palette.limegreen, backgroundColor: palette.limegreen },
  disabled: { opacity: 0.4 },
  mark: { width: rel(16), height: rel(16) },
  hidden: { opacity: 0 },
});
