import { memo, useCallback, useEffect, useState } from "react";
import { Image, StyleSheet } from "react-native";
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { nativeAssets } from "@/components/images/nativeAssets";
import { rel } from "@/components/tokens/sizes";
import { CoreIcon } from "@/componentsCore/CoreIcon";

const FADE = 500;

type AvatarLoaderProps = { visible: boolean; showBackdrop: boolean; avatarSize: number };

/** Nearly every avatar of a list is there already: only those that are waited for get the moving parts. */
export const AvatarLoader = memo(function AvatarLoader(props: AvatarLoaderProps) {
  const [isMounted, setIsMounted] = useState(props.visible);
  const unmount = useCallback(() => setIsMounted(false), []);
  if (props.visible && !isMounted) setIsMounted(true);
  return isMounted ? <LoadingOverlay {...props} onGone={unmount} /> : null;
});

const LoadingOverlay = ({
  visible,
  showBackdrop,
  avatarSize,
  onGone,
}: AvatarLoaderProps & { onGone: () => void }) => {
  const opacity = useSharedValue(1);
  const iconOpacity = useSharedValue(0);

  useEffect(() => {
    // What loads fast never shows the icon.
    iconOpacity.set(withDelay(FADE, withTiming(1, { duration: FADE, easing: Easing.in(Easing.cubic) })));
  }, [iconOpacity]);

  useEffect(() => {
    if (visible) opacity.set(1);
    else
      opacity.set(
        withTiming(0, { duration: FADE, easing: Easing.out(Easing.cubic) }, (isFinished) => {
          if (isFinished) scheduleOnRN(onGone);
        }),
      );
  }, [visible, opacity, onGone]);

  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const iconFading = useAnimatedStyle(() => ({ opacity: iconOpacity.get() }));
  return (
    <Animated.View style={[styles.overlay, fading]}>
      {showBackdrop && <Image source={nativeAssets.artAvatarPlaceholder} style={styles.backdrop} />}
      <Animated.View style={iconFading}>
        <CoreIcon icon="loading" color="white" size={Math.min(avatarSize / 3, rel(36))} />
      </Animated.View>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  overlay: { position: "absolute", inset: 0, alignItems: "center", justifyContent: "center" },
  backdrop: { position: "absolute", width: "100%", height: "100%" },
});
