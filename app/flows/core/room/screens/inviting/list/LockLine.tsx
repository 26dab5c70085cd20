/*
 * Shows the lock of the room as a sentence and a switch, both derived from `useLockStatus`. A
 * press calls `toggleLockStatus`, and the text, icon and switch change only when the hook reports
 * another status. For screen readers the line is the switch, while the drawn one is hidden from
 * them, so that they don't find two controls for one setting.
 */
import { useAtomValue } from "jotai";
import { StyleSheet, View } from "react-native";
import { PlioSwitch } from "@/components/firstGeneration/views/PlioSwitch";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";
import { useLockStatus } from "../../../useLockStatus";

/** Shows who can enter the room. The whole line can be pressed to change it. */
export const LockLine = () => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const { lockStatus, isUpdatingLockStatus, toggleLockStatus } = useLockStatus();
  // Only "LOCKED" counts as locked; any other value, also a missing one, shows the room as open.
  // The switch is the reverse of this: it is on when the room is unlocked.
  const isLocked = lockStatus === "LOCKED";
  return (
    <TouchableOpacity
      accessibilityRole="switch"
      aria-checked={!isLocked}
      aria-disabled={isUpdatingLockStatus}
      onPress={toggleLockStatus}
      hitSlop={{ top: rel(12), bottom: rel(8) }}
      style={[styles.line, !isLandscape && styles.margins]}
    >
      <PlioText type="small" color="nobel" customStyle={styles.text}>
        {isLocked
          ? staticTr(t("The room is locked. Only Invited friends can join."))
          : staticTr(t("Room unlocked. Any friend can join."))}
      </PlioText>
      {/* The line itself handles the touch, so that the switch only moves when the lock has changed. */}
      <View aria-hidden style={styles.switch}>
        <PlioSwitch
          value={!isLocked}
          onChange={toggleLockStatus}
          disabled={isUpdatingLockStatus}
          circleImage={isLocked ? nativeAssets.iconLock : nativeAssets.iconUnlock}
        />
      </View>
    </TouchableOpacity>
  );
};

/**
 * The text takes all the width beside the switch and may wrap, so the line has a minimum height
 * and not a fixed one. `pointerEvents` lets touches on the switch fall through to the line.
 */
const styles = StyleSheet.create({
  line: { minHeight: rel(32), flexDirection: "row", alignItems: "center", gap: rel(8) },
  margins: { marginHorizontal: rel(16) },
  text: { flex: 1 },
  switch: { pointerEvents: "none" },
});
