/*
 * Shows the small round picture of a sender beside a message and makes it a button when a handler
 * is given. The profile is read cache first, and a general label and an undefined avatar stand in
 * while it is absent.
 */
import { StyleSheet } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";
import { useProfileQuery } from "../../useProfileQuery";

type SenderAvatarProps = { userId: number | null; onPress?: () => void };

export const SenderAvatar = ({ userId, onPress }: SenderAvatarProps) => {
  const { profile } = useProfileQuery({ id: userId, fetchPolicy: "cache-first" });
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={profile?.displayName ?? staticTr(t("Profile"))}
      disabled={!onPress}
      onPress={onPress}
      hitSlop={{ top: rel(12), bottom: rel(12), left: rel(8), right: rel(8) }}
      style={styles.avatar}
    >
      <PlioAvatar avatar={profile?.avatar} size={rel(24)} />
    </TouchableOpacity>
  );
};

/**
 * The picture of 24 and this margin of 8 take up 32, the width of the gap that room cards leave
 * for the user's own messages.
 */
const styles = StyleSheet.create({ avatar: { marginRight: rel(8) } });
