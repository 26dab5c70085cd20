import { useEffect, useState } from "react";
import { StyleSheet } from "react-native";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { openEndRoomPopUp } from "@/flows/core/roomLifecycle/endRoomPopUp";
import { staticTr, t } from "@/translation/tr";

/** Milliseconds. Most connections are ready by then; if not, the user may leave. */
const LEAVE_AFTER = 5000;

/** For a user who waits for the connection to the room. */
export const LeaveButton = () => {
  const [isUnlocked, setIsUnlocked] = useState(false);
  const opacity = useSharedValue(0);
  useEffect(() => {
    const unlocking = setTimeout(() => {
      setIsUnlocked(true);
      opacity.set(withTiming(1, { duration: 250 }));
    }, LEAVE_AFTER);
    return () => clearTimeout(unlocking);
  }, [opacity]);
  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={[styles.button, fading]}>
      <CoreButtonPrimary
        variant="danger"
        icon="door"
        label={staticTr(t("Leave"))}
        disabled={!isUnlocked}
        onPress={() => openEndRoomPopUp({ userTriggered: true })}
      />
    </Animated.View>
  );
};

const styles = StyleSheet.create({ button: { width: rel(250) } });
