import { memo, type ReactElement } from "react";
import { StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";
import { PressedLayer } from "./buttons/PressedLayer";

type CoreButtonSettingProps = {
  /** An icon's name, or an element such as a switch. It takes no touches: the whole tile is the button. */
  icon: IconName | ReactElement;
  label: string;
  /** Only for a tile that turns something on and off. */
  isOn?: boolean;
  disabled?: boolean;
  onPress?: () => void;
};

/** A tile of settings. All tiles in a row are equally wide. */
export const CoreButtonSetting = memo(function CoreButtonSetting({
  icon,
  label,
  isOn,
  disabled = false,
  onPress,
}: CoreButtonSettingProps) {
  return (
    <Pressable
      accessibilityRole={isOn === undefined ? "button" : "switch"}
      aria-checked={isOn}
      disabled={disabled}
      onPress={onPress}
      style={styles.tile}
    >
      {({ pressed }) => (
        <GradientView gradient={palette.gradientGlass} style={[styles.box, disabled && styles.disabled]}>
          {pressed && <PressedLayer />}
          {typeof icon === "string" ? (
            <CoreIcon icon={icon} />
          ) : (
            <View aria-hidden style={styles.element}>
              {icon}
            </View>
          )}
          <PlioText type="micro" colorType="light" align="center" numberOfLines={1} adjustsFontSizeToFit>
            {label}
          </PlioText>
        </GradientView>
      )}
    </Pressable>
  );
});

const styles = StyleSheet.create({
  tile: { flex: 1 },
  box: {
    height: rel(64),
    gap: rel(4),
    paddingHorizontal: rel(16),
    borderRadius: rel(16),
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
  disabled: { opacity: 0.4 },
  element: { height: rel(24), justifyContent: "center", pointerEvents: "none" },
});
