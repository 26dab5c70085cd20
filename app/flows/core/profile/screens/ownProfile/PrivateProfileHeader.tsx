import { StyleSheet, View } from "react-native";
import { StatusBarShade } from "@/components/frames/StatusBarShade";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreNotificationDot } from "@/componentsCore/badges/CoreNotificationDot";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { GemsBalance } from "@/flows/core/gems/GemsBalance";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { ProfileHeader } from "../../ProfileHeader";
import type { PrivateProfile } from "../../usePrivateProfileQuery";

export const PRIVATE_HEADER_HEIGHT = rel(300);
export const profileHeaderNavButtonTopOffset = fullScreenTopPadding + rel(14);

const editAvatar = () => navigate("AVATAR", {});

/** The user's own avatar, with buttons for the avatar editor, the settings and the gem center. */
export const PrivateProfileHeader = ({ profile }: { profile: PrivateProfile }) => {
  const hasEmail = useTypedSelector(({ appUser }) => Boolean(appUser.email));
  return (
    <ProfileHeader {...profile} height={PRIVATE_HEADER_HEIGHT}>
      <StatusBarShade />
      <TouchableOpacity accessible={false} onPress={editAvatar} style={styles.figure}>
        <View style={styles.editButton}>
          <CoreButtonIcon
            variant="cta"
            icon="edit"
            accessibilityLabel={staticTr(t("Edit Avatar"))}
            size={rel(22)}
            onPress={editAvatar}
          />
          {!profile.avatarUpdatedAt && <CoreNotificationDot />}
        </View>
      </TouchableOpacity>
      <View style={[styles.corner, styles.left]}>
        <View>
          <CoreButtonIcon
            variant="cta"
            icon="settings"
            accessibilityLabel={staticTr(t("Settings"))}
            onPress={() => navigate("SETTINGS", {})}
          />
          {!hasEmail && <CoreNotificationDot />}
        </View>
      </View>
      <View style={[styles.corner, styles.right]}>
        <GemsBalance />
      </View>
    </ProfileHeader>
  );
};

const styles = StyleSheet.create({
  figure: {
    position: "absolute",
    top: 0,
    bottom: 0,
    left: "50%",
    width: rel(135),
    marginLeft: -rel(135) / 2,
    alignItems: "flex-end",
    justifyContent: "flex-end",
  },
  editButton: { marginRight: rel(5.5), marginBottom: rel(12) },
  corner: { position: "absolute", top: profileHeaderNavButtonTopOffset },
  left: { left: rel(16) },
  right: { right: rel(16) },
});
