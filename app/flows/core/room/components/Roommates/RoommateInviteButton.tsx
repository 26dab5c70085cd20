import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { theme } from "@/components/tokens/theme";
import { RoommateTile } from "./RoommateTile";

type RoommateInviteButtonProps = { label: string; size: number; onPress?: () => void };

/** Fills a free place in the room. */
export const RoommateInviteButton = memo(function RoommateInviteButton({
  label,
  size,
  onPress,
}: RoommateInviteButtonProps) {
  return (
    <RoommateTile label={label} size={size} onPress={onPress}>
      <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }]}>
        <CoreIcon icon="invite" size={size / 2} />
      </View>
    </RoommateTile>
  );
});

const styles = StyleSheet.create({
  circle: {
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: theme.colors.roomInviteActionBackground,
  },
});
