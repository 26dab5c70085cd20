import lottie from "lottie-web/build/player/lottie_light";
import { useEffect, useRef } from "react";
import { View } from "react-native";
import type { VectorAnimationProps } from "./VectorAnimation";

/** Not the package that phones use: in a browser it would load its player from the network. */
export const VectorAnimation = ({ animation, once = false, duration, style }: VectorAnimationProps) => {
  const container = useRef<View>(null);
  useEffect(() => {
    const player = lottie.loadAnimation({
      container: container.current as unknown as Element,
      animationData: animation,
      loop: !once,
    });
    if (duration) player.setSpeed((player.getDuration() * 1000) / duration);
    return () => player.destroy();
  }, [animation, duration, once]);
  return <View ref={container} style={style} />;
};
