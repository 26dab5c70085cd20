import { memo, useCallback, useEffect, useState } from "react";
import Animated, { css, cubicBezier, FadeIn } from "react-native-reanimated";
import { cubicIn } from "@/components/cubicEasings";
import { CachedImage } from "@/components/images/CachedImage";
import { nativeAssets } from "@/components/images/nativeAssets";
import { rel } from "@/components/tokens/sizes";
import { CoreIcon } from "../icons/CoreIcon";

const FADE = 500;

type AvatarLoaderProps = { visible: boolean; showBackdrop: boolean; avatarSize: number };

/** Mounts the animated overlay only where it is needed: most avatars of a list have loaded before. */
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
  const [isSlow, setIsSlow] = useState(false);

  useEffect(() => {
    // No loading icon for pictures that load fast.
    const timer = setTimeout(visible ? () => setIsSlow(true) : onGone, FADE);
    return () => clearTimeout(timer);
  }, [visible, onGone]);

  return (
    <Animated.View style={[styles.overlay, !visible && styles.fading]}>
      {showBackdrop && <CachedImage uri={nativeAssets.artAvatarPlaceholder.uri} style={styles.backdrop} />}
      {isSlow && (
        <Animated.View entering={iconEntering}>
          <CoreIcon icon="loading" color="white" size={Math.min(avatarSize / 3, rel(36))} />
        </Animated.View>
      )}
    </Animated.View>
  );
};

const iconEntering = FadeIn.duration(FADE).easing(cubicIn);

const styles = css.create({
  overlay: {
    position: "absolute",
    inset: 0,
    alignItems: "center",
    justifyContent: "center",
    opacity: 1,
    transitionProperty: "opacity",
    transitionDuration: 0,
    transitionTimingFunction: cubicBezier(0.33, 1, 0.68, 1),
  },
  fading: { opacity: 0, transitionDuration: FADE },
  backdrop: { position: "absolute", width: "100%", height: "100%" },
});
