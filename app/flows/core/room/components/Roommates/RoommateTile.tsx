import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";

type RoommateTileProps = {
  label: string;
  size: number;
  accessibilityLabel?: string;
  onPress?: () => void;
  children: ReactNode;
};

/** A round picture or button with its name below it. */
export const RoommateTile = ({ label, size, accessibilityLabel, onPress, children }: RoommateTileProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel ?? label}
    onPress={onPress}
    style={styles.tile}
  >
    {children}
    <View style={[styles.label, { width: size }]}>
      <PlioText type="micro" colorType="light" align="center" numberOfLines={1} adjustsFontSizeToFit>
        {label}
      </PlioText>
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  tile: { alignItems: "center" },
  label: { height: rel(20), justifyContent: "center" },
});
