/*
 * Draws an icon button with an optional text below it, for actions that may also have an on and
 * off state. The caller holds that state and passes icon, colour and text to match.
 */
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";
import { PlioText } from "@/components/PlioText";
import type { PaletteColor } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";

type GameSideButtonProps = {
  icon: IconName;
  iconColor?: PaletteColor;
  /** A count, below the icon. */
  label: string;
  /**
   * Needed because the visible parts are just an icon and a count, which don't say what the button
   * does.
   */
  accessibilityLabel: string;
  /** For a button that can be on or off. */
  isOn?: boolean;
  onPress: () => void;
};

/**
 * Leaving out `isOn` makes a plain button, while false makes an unchecked checkbox, so the two are
 * not the same. An empty label leaves out both the text and its shadow.
 */
export const GameSideButton = ({
  icon,
  iconColor = "white",
  label,
  accessibilityLabel,
  isOn,
  onPress,
}: GameSideButtonProps) => (
  <TouchableOpacity
    accessibilityRole={isOn === undefined ? "button" : "checkbox"}
    aria-checked={isOn}
    accessibilityLabel={accessibilityLabel}
    hitSlop={rel(8)}
    onPress={onPress}
    style={styles.button}
  >
    <CoreIcon icon={icon} color={iconColor} size={rel(32)} />
    {label !== "" && (
      <View>
        <View style={styles.shadow}>
          <PlioText type="helperBold" color="black" align="center">
            {label}
          </PlioText>
        </View>
        <PlioText type="helperBold" color="white" align="center">
          {label}
        </PlioText>
      </View>
    )}
  </TouchableOpacity>
);

/**
 * The shadow is a black copy drawn first, beneath the white text. Moving left by 1 and right by -1
 * shifts it sideways without changing its width, so both copies are laid out alike.
 */
const styles = StyleSheet.create({
  button: { alignItems: "center", minWidth: rel(32) },
  shadow: { position: "absolute", top: rel(2), left: rel(1), right: -rel(1) },
});
