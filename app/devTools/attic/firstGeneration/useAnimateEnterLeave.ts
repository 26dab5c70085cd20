import { useLayoutEffect, useState } from "react";
import { Animated, Easing } from "react-native";
import { animatesNatively } from "@/platform/platform";

/** Fades content in when it is shown, and keeps it mounted until it has faded out. */
export const useAnimateEnterLeave = (shown: boolean) => {
  const [visible, setVisible] = useState(shown);
  const [opacity] = useState(() => new Animated.Value(shown ? 1 : 0));
  if (shown && !visible) setVisible(true);

  useLayoutEffect(() => {
    opacity.setValue(shown ? 0 : 1);
    const animation = Animated.timing(opacity, {
      toValue: shown ? 1 : 0,
      duration: 250,
      easing: shown ? Easing.in(Easing.cubic) : Easing.out(Easing.cubic),
      useNativeDriver: animatesNatively,
    });
    animation.start(() => {
      if (!shown) setVisible(false);
    });
    // A stopped fade reports its end as well, which has to happen before the next one starts.
    return () => animation.stop();
  }, [opacity, shown]);

  return { visible, opacity };
};
