/*
 * Shows a panel of rows, each with an icon, a label and either an arrow or a switch at its end.
 * The list keeps no state of its own: a press calls onPress, and a switch shows a new value once
 * the caller passes another checkbox.
 */
import { StyleSheet, View } from "react-native";
import { PlioSwitch } from "@/components/firstGeneration/views/PlioSwitch";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";

type SettingsButton = {
  icon: IconName;
  label: string;
  onPress: () => void;
  /** If set, the row has a switch in place of an arrow. */
  checkbox?: boolean;
};

/**
 * The checks compare with undefined, because false still means a switch, one that is off. The row
 * and its switch call the same onPress. The switch is hidden from screen readers, since the row
 * already announces the role and the state. Keys are positions, so after a reordering the row
 * components stay with their places and not with their buttons.
 */
export const SettingsButtonList = ({ buttons }: { buttons: SettingsButton[] }) => (
  <View style={styles.panel}>
    {buttons.map(({ icon, label, onPress, checkbox }, index) => (
      <TouchableOpacity
        key={index}
        accessibilityRole={checkbox === undefined ? "button" : "switch"}
        aria-checked={checkbox}
        onPress={onPress}
        style={[styles.row, index > 0 && styles.divider]}
      >
        <CoreIcon icon={icon} />
        <PlioText type="body" color="white" numberOfLines={2} customStyle={styles.label}>
          {label}
        </PlioText>
        {checkbox === undefined ? (
          <CoreIcon icon="arrowRightSmall" />
        ) : (
          <View aria-hidden>
            <PlioSwitch value={checkbox} onChange={onPress} />
          </View>
        )}
      </TouchableOpacity>
    ))}
  </View>
);

/**
 * The divider is a top border on every row but the first, so three rows have two lines and none at
 * the edge of the panel.
 */
const styles = StyleSheet.create({
  panel: { borderRadius: rel(16), overflow: "hidden", backgroundColor: palette.white10 },
  row: {
    height: rel(64),
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: rel(16),
  },
  divider: { borderTopWidth: 1, borderColor: palette.white15 },
  label: { flex: 1, marginLeft: rel(8), marginRight: rel(16) },
});
