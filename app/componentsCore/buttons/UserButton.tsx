/*
 * Draws a wide button for one account, with the avatar, the name above the email address and, on
 * request, a close button at the right end. The outer pressable swaps the glass gradient while it
 * is pressed. The two buttons report through separate callbacks, so choosing the account and
 * closing its entry stay distinct for the owner.
 */
import { StyleSheet, View } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import { GradientView } from "@/components/GradientView";
import { PlioText } from "@/components/PlioText";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { Pressable } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";
import { CoreButtonIcon } from "./CoreButtonIcon";

type UserButtonProps = {
  /** An account that this phone remembers. */
  user: { avatar?: Avatar | null; displayName: string; email?: string | null };
  onPress?: () => void;
  disabled?: boolean;
  /**
   * The close button does not receive `disabled`. It does fade with the rest, because the opacity
   * applies to the whole box.
   */
  showCloseButton?: boolean;
  onPressClose?: () => void;
};

export const UserButton = ({
  user,
  onPress,
  disabled = false,
  showCloseButton = false,
  onPressClose,
}: UserButtonProps) => (
  <Pressable
    accessibilityRole="button"
    disabled={disabled}
    onPress={onPress}
    style={[styles.box, disabled && styles.disabled]}
  >
    {({ pressed }) => (
      <>
        <GradientView
          gradient={pressed ? palette.gradientGlassPressed : palette.gradientGlass}
          style={StyleSheet.absoluteFill}
        />
        <PlioAvatar avatar={user.avatar} size={rel(48)} />
        <View style={styles.names}>
          <PlioText type="helperBold" color="white" numberOfLines={2}>
            {user.displayName}
          </PlioText>
          <PlioText type="micro" color="veryLightGrey" numberOfLines={1}>
            {user.email}
          </PlioText>
        </View>
        {showCloseButton && (
          <CoreButtonIcon
            variant="transparent"
            icon="close"
            accessibilityLabel={staticTr(t("Close"))}
            onPress={onPressClose}
          />
        )}
      </>
    )}
  </Pressable>
);

/**
 * `flex: 1` gives the names all the width that the avatar and the close button leave. That keeps
 * the close button at the right edge and makes long names wrap or get cut off instead of pushing
 * it out.
 */
const styles = StyleSheet.create({
  box: {
    height: rel(64),
    flexDirection: "row",
    alignItems: "center",
    gap: rel(16),
    paddingHorizontal: rel(16),
    borderRadius: rel(8),
    overflow: "hidden",
  },
  disabled: { opacity: 0.4 },
  names: { flex: 1 },
});
