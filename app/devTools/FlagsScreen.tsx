/*
 * Shows the flags as rows of name and value, with buttons to clear the overrides, show each layer
 * and fetch the remote flags again. The values in the rows come from useDynamicFlags, while the
 * remote and override atoms tell which layers have a say. A tap writes to the override atom alone,
 * and the rows follow from it. Saving is left to the subscription that initializeFlags makes on
 * that atom.
 */
import { useAtom, useAtomValue } from "jotai";
import { useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { solidColors } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";
import { skipTr } from "@/translation/tr";
import {
  bundledDynamicFlags,
  dynamicFlagNames,
  overrideFlagsAtom,
  remoteFlagsAtom,
  useDynamicFlags,
} from "@/config/flags/dynamicFlags";
import type { DynamicFlagName, FlagLayer } from "@/config/flags/dynamicFlags";
import { fetchAndUpdateRemoteFlags } from "@/config/flags/remoteFlags";

/**
 * Keyed by the value itself, so a lookup tells true, false and undefined apart. Any other value
 * finds nothing and is shown as text.
 */
const squareColors = new Map<unknown, string>([
  [true, solidColors.fern],
  [false, solidColors.red],
  [undefined, solidColors.grey],
]);

/**
 * Draws a coloured square for a boolean or an undefined value and a bordered box for the rest. The
 * string "half" appears with its quotes, as JSON; null, 0 and an empty string leave the box empty,
 * which its minimum size keeps visible.
 */
const Marker = ({ value }: { value: unknown }) => {
  const color = squareColors.get(value);
  if (color) return <View style={[styles.square, { backgroundColor: color }]} />;
  return (
    <View style={styles.valueBox}>
      <PlioText type="micro" color="white">
        {skipTr(value ? JSON.stringify(value) : "")}
      </PlioText>
    </View>
  );
};

/**
 * One layer's value, indented below the flag's name. The layer's name is passed through skipTr,
 * like the other texts of this screen.
 */
const Detail = ({ layer, value }: { layer: string; value: unknown }) => (
  <View style={[styles.line, styles.detail]}>
    <PlioText type="small" color="nobel">
      {skipTr(layer)}
    </PlioText>
    <Marker value={value} />
  </View>
);

/**
 * Everything but the label goes on to Pressable, so `disabled` both blocks the press and dims the
 * button.
 */
const TopButton = ({ label, ...press }: { label: string; disabled?: boolean; onPress: () => void }) => (
  <Pressable accessibilityRole="button" style={[styles.button, press.disabled && styles.disabled]} {...press}>
    <PlioText type="smallBold" color="white" align="center">
      {skipTr(label)}
    </PlioText>
  </Pressable>
);

/** For developers: lists all feature flags with their values. A tap overrides a flag on this phone. */
export const FlagsScreen = () => {
  const { dynamicFlags } = useDynamicFlags();
  // Read apart from the combined values, because a row must know whether a layer contains the flag
  // at all, not just what the result is.
  const remoteFlags = useAtomValue(remoteFlagsAtom);
  const [overrides, setOverrides] = useAtom(overrideFlagsAtom);
  const [showsDetails, setShowsDetails] = useState(false);

  // Adds an override with the opposite of the current value, or removes the one that exists. With
  // no overrides and newSounds true, the first tap stores `{ newSounds: false }` and the second
  // stores `{}`, so the flag follows the lower layers again.
  const toggleOverride = (name: DynamicFlagName) => {
    // Copies all overrides except this one; the atom's object itself isn't changed.
    const { [name]: _overridden, ...others }: FlagLayer = overrides;
    // Tests for the key, not the value, since an override of false counts as one too.
    setOverrides(name in overrides ? others : { ...others, [name]: !dynamicFlags[name] });
  };

  // Rows run in the reverse order of dynamicFlagNames. Those whose value isn't a boolean can't be
  // pressed, as there is no opposite to switch to.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.buttons}>
        <TopButton
          label="Reset All Overrides"
          disabled={Object.keys(overrides).length === 0}
          onPress={() => setOverrides({})}
        />
        <TopButton
          label={showsDetails ? "Hide Details" : "Show Details"}
          onPress={() => setShowsDetails(!showsDetails)}
        />
        <TopButton label="Refetch" onPress={fetchAndUpdateRemoteFlags} />
      </View>
      {[...dynamicFlagNames].reverse().map((name) => (
        <Pressable
          key={name}
          accessibilityRole="button"
          disabled={typeof dynamicFlags[name] !== "boolean"}
          onPress={() => toggleOverride(name)}
          style={[styles.row, name in overrides && styles.overridden]}
        >
          <View style={styles.line}>
            <PlioText type="body" color="white">
              {skipTr(name)}
            </PlioText>
            <View style={styles.filler} />
            <Marker value={dynamicFlags[name]} />
          </View>
          {showsDetails && (
            <>
              <Detail layer="bundled" value={bundledDynamicFlags[name]} />
              {name in remoteFlags && <Detail layer="remote" value={remoteFlags[name]} />}
              {name in overrides && <Detail layer="override" value={overrides[name]} />}
            </>
          )}
        </Pressable>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  content: { padding: rel(16), gap: rel(4) },
  buttons: { flexDirection: "row", gap: rel(8), marginBottom: rel(12) },
  button: {
    flex: 1,
    justifyContent: "center",
    padding: rel(8),
    borderRadius: rel(8),
    backgroundColor: solidColors.translucentGray,
  },
  disabled: { opacity: 0.4 },
  row: { padding: rel(8), gap: rel(6), borderRadius: rel(8) },
  overridden: { backgroundColor: solidColors.translucentGray },
  line: { flexDirection: "row", alignItems: "center", gap: rel(8) },
  detail: { paddingLeft: rel(16) },
  filler: { flex: 1, height: 1, backgroundColor: solidColors.translucentGray },
  square: { width: rel(14), height: rel(14) },
  valueBox: {
    minWidth: rel(14),
    minHeight: rel(14),
    paddingHorizontal: rel(4),
    borderWidth: 1,
    borderColor: solidColors.nobel,
  },
});
