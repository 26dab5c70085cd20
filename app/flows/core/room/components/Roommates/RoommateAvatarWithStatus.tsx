import { memo, type ComponentProps } from "react";
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { skipTr, staticTr, t } from "@/translation/tr";
import { AvatarWithStatus } from "../AvatarWithStatus/AvatarWithStatus";
import { RoommateTile } from "./RoommateTile";

type RoommateAvatarWithStatusProps = ComponentProps<typeof AvatarWithStatus> & {
  roommateId?: number;
  label: string;
  size: number;
  isAppUser?: boolean;
  onPress: (roommateId: number) => void;
};

export const RoommateAvatarWithStatus = memo(function RoommateAvatarWithStatus({
  roommateId,
  label,
  isAppUser = false,
  onPress,
  ...avatar
}: RoommateAvatarWithStatusProps) {
  return (
    <RoommateTile
      label={skipTr(label)}
      size={avatar.size}
      onPress={roommateId === undefined ? undefined : () => onPress(roommateId)}
    >
      <AvatarWithStatus {...avatar} />
      {isAppUser && (
        <View style={[styles.tag, { maxWidth: avatar.size }]}>
          <PlioText type="micro" align="center" numberOfLines={1}>
            {staticTr(t("You"))}
          </PlioText>
        </View>
      )}
    </RoommateTile>
  );
});

const styles = StyleSheet.create({
  tag: {
    position: "absolute",
    top: 0,
    minWidth: rel(42),
    paddingHorizontal: rel(4),
    borderRadius: rel(8),
    backgroundColor: palette.white,
  },
});
