/*
 * Draws the badge button for the component catalogue, one wrapping row per key of the `variants`
 * object. Each row shows the plain, icon, disabled and medium forms of its variant. As the rows
 * come from the object's keys, a variant added there appears here without an edit.
 */
import { StyleSheet, View } from "react-native";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { skipTr } from "@/translation/tr";
import { CoreButtonBadge, variants } from "./buttons/CoreButtonBadge";
import { doNothing } from "./StoryColumn";

export default { title: "CoreButtonBadge" };

/**
 * `Object.keys` is typed as `string[]`, so the cast brings back the union of keys that `Row`
 * accepts.
 */
const variantNames = Object.keys(variants) as (keyof typeof variants)[];

const Row = ({ variant }: { variant: keyof typeof variants }) => {
  // Raises the first letter for the labels: `reward` gives "Reward", then "Reward with icon" and
  // so on.
  const name = variant.charAt(0).toUpperCase() + variant.slice(1);
  const badge = { variant, onPress: doNothing };
  return (
    <View style={styles.row}>
      <CoreButtonBadge {...badge} label={skipTr(name)} />
      <CoreButtonBadge {...badge} icon="checkmark" label={skipTr(`${name} with icon`)} />
      <CoreButtonBadge {...badge} icon="checkmark" label={skipTr(`${name} disabled`)} disabled />
      <CoreButtonBadge {...badge} icon="checkmark" label={skipTr(`${name} medium`)} size="medium" />
    </View>
  );
};

export const All = {
  name: "all",
  render: () => (
    <View style={styles.rows}>
      {variantNames.map((variant) => (
        <Row key={variant} variant={variant} />
      ))}
    </View>
  ),
};

const styles = StyleSheet.create({
  rows: {
    flex: 1,
    justifyContent: "center",
    gap: rel(16),
    padding: rel(16),
    backgroundColor: palette.nightfall,
  },
  row: { flexDirection: "row", flexWrap: "wrap", gap: rel(8) },
});
