/*
 * Draws the title line above a section of a list, with a thin border below it. With
 * `onToggleExpanded` the whole line is a button with an arrow, otherwise a plain view. It does not
 * remember whether the section is open: the parent keeps `expanded` and changes it when the
 * callback runs.
 */
import { useAtomValue } from "jotai";
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreNavIconAnimated } from "@/components/icons/CoreNavIconAnimated";
import { TouchableOpacity } from "@/components/touch/touchables";

type CoreUserListSectionHeaderProps = {
  title: string;
  /** Adds an arrow that opens and closes the section. */
  onToggleExpanded?: () => void;
  /**
   * Counts only together with `onToggleExpanded`. True turns the arrow down and false turns it
   * right; screen readers get the same through `aria-expanded`.
   */
  expanded?: boolean;
};

export const CoreUserListSectionHeader = ({
  title,
  onToggleExpanded,
  expanded = false,
}: CoreUserListSectionHeaderProps) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  // The same margin rule as in `CoreUserListRow`, so titles and rows of one list start at the same
  // edge in both orientations. Change them together.
  const style = [styles.header, !isLandscape && styles.margins];
  const line = (
    <View style={styles.line}>
      <PlioText type="small" colorType="light" numberOfLines={1} customStyle={styles.title}>
        {title}
      </PlioText>
      {onToggleExpanded && (
        <CoreNavIconAnimated icon="arrowSmall" direction={expanded ? "down" : "right"} align="right" />
      )}
    </View>
  );
  if (!onToggleExpanded) return <View style={style}>{line}</View>;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-expanded={expanded}
      onPress={onToggleExpanded}
      style={style}
    >
      {line}
    </TouchableOpacity>
  );
};

/**
 * `line` has a fixed height, so a header with an arrow is as tall as one without.
 */
const styles = StyleSheet.create({
  header: {
    marginVertical: rel(4),
    paddingTop: rel(8),
    paddingBottom: rel(12),
    borderBottomWidth: 1,
    borderBottomColor: palette.lavenderTranslucent,
  },
  margins: { marginHorizontal: rel(16) },
  line: { height: rel(24), flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  title: { flexShrink: 1 },
});
