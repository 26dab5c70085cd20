import { useEffect, useImperativeHandle, useRef, useState, type Ref } from "react";
import { Animated, Image, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { animatesNatively } from "@/platform/platform";
import { staticTr, t } from "@/translation/tr";

type Direction = "enter" | "exit";
export type ScrollToLatestMsgHandle = { animate: (direction: Direction) => void };

type ScrollToLatestMsgButtonProps = {
  ref: Ref<ScrollToLatestMsgHandle>;
  scrollToLatestMsg: () => void;
  caretDimension: number;
  caretPadding: number;
  scrollButtonAnimationInMS: number;
};

/** Hidden below the list until `animate` is called. The delay keeps it from flickering while the user scrolls. */
export const ScrollToLatestMsgButton = ({
  ref,
  scrollToLatestMsg,
  caretDimension: size,
  caretPadding,
  scrollButtonAnimationInMS: duration,
}: ScrollToLatestMsgButtonProps) => {
  const hidden = caretPadding + size;
  const [offset] = useState(() => new Animated.Value(hidden));
  const [isShown, setIsShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(
    ref,
    () => ({
      animate: (direction) => {
        clearTimeout(timer.current);
        setIsShown(direction === "enter");
        const toValue = direction === "enter" ? 0 : hidden;
        const move = () =>
          Animated.timing(offset, { toValue, duration, useNativeDriver: animatesNatively }).start();
        timer.current = setTimeout(move, duration);
      },
    }),
    [offset, hidden, duration],
  );
  useEffect(() => () => clearTimeout(timer.current), []);

  return (
    <View aria-hidden={!isShown} style={styles.place}>
      <Animated.View style={{ paddingBottom: caretPadding, transform: [{ translateY: offset }] }}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={staticTr(t("Newest messages"))}
          onPress={scrollToLatestMsg}
          style={[styles.button, { width: size, height: size, borderRadius: size / 2 }]}
        >
          <Image source={nativeAssets.iconNavBack} style={styles.icon} />
        </TouchableOpacity>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  place: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: "center",
    overflow: "hidden",
    pointerEvents: "box-none",
  },
  button: { alignItems: "center", justifyContent: "center", backgroundColor: palette.nightfall80 },
  icon: { width: rel(24), height: rel(24), transform: [{ rotate: "-90deg" }] },
});
