import { StyleSheet, type StyleProp, type ViewStyle } from "react-native";
import { GradientView } from "@/components/GradientView";
import { CoreRotating } from "@/components/icons/CoreRotating";
import { palette } from "@/components/tokens/palette";

type AnimatedConnectingRingProps = { reconnecting?: boolean; customStyle?: StyleProp<ViewStyle> };

/** A turning disc behind an avatar. Only its edge can be seen, as a ring. */
export const AnimatedConnectingRing = ({
  reconnecting = false,
  customStyle,
}: AnimatedConnectingRingProps) => (
  <CoreRotating turnDuration={600} direction="clockwise" style={[StyleSheet.absoluteFill, customStyle]}>
    <GradientView
      gradient={reconnecting ? palette.gradientReconnectingRing : palette.gradientCyanPurpleRing}
      style={styles.disc}
    />
  </CoreRotating>
);

const styles = StyleSheet.create({ disc: { flex: 1, borderRadius: 9999, overflow: "hidden" } });
