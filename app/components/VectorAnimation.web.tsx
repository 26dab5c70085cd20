import lottie from "lottie-web/build/player/lottie_light";
import { useEffect, useRef } from "react";
import { View } from "react-native";
import type { VectorAnimationProps } from "./VectorAnimation";

/** The phones' player would load its browser half from the network. */
export const VectorAnimation = ({ animation, once = false, style }: VectorAnimationProps) => {
  const container = useRef<View>(null);
  useEffect(() => {
    const player = lottie.loadAnimation({
      container: container.current as unknown as Element,
      animationData: animation,
      loop: !once,
    });
    return () => player.destroy();
  }, [animation, once]);
  return <View ref={container} style={style} />;
};
