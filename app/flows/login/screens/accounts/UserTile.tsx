/*
 * Draws one account as a row with avatar, name, email and a close button. It removes nothing
 * itself: the press is reported through onPressClose, and the parent decides what follows.
 */
import { StyleSheet, View } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { GradientView } from "@/components/GradientView";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { skipTr, staticTr, t } from "@/translation/tr";
import type { LocalUser } from "../../localUsers/localUserMachine";

/**
 * The close buttons of all rows look alike, so the accessibility label adds the display name to
 * tell them apart. A missing email leaves an empty second line.
 */
export const UserTile = ({ user, onPressClose }: { user: LocalUser; onPressClose: () => void }) => (
  <GradientView gradient={palette.gradientGlass} style={styles.tile}>
    <PlioAvatar avatar={user.avatar} size={rel(48)} />
    <View style={styles.names}>
      <PlioText type="helperBold" color="white" numberOfLines={1}>
        {skipTr(user.displayName)}
      </PlioText>
      <PlioText type="micro" color="veryLightGrey" numberOfLines={1}>
        {skipTr(user.email ?? "")}
      </PlioText>
    </View>
    <CoreButtonIcon
      variant="transparent"
      icon="close"
      accessibilityLabel={`${staticTr(t("Remove from device"))}, ${user.displayName}`}
      onPress={onPressClose}
    />
  </GradientView>
);

/**
 * The height is fixed, which is why both texts are limited to one line. The names take the width
 * left between avatar and button, so a long name is cut instead of pushing the button out.
 */
const styles = StyleSheet.create({
  tile: {
    height: rel(64),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(16),
    paddingHorizontal: rel(16),
    borderRadius: rel(8),
  },
  names: { flex: 1 },
});
