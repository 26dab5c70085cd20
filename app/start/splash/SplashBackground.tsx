import { Image, StyleSheet } from "react-native";
import { FadeIn } from "react-native-reanimated";
import { Animated } from "@/components/Animated";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";

export const SplashBackground = () => {
  const { animatedSplashScreen } = useDynamicFlags().dynamicFlags;
  const picture = {
    source: require("../../../assets/img/launchScreen/splash_screen_bg.png"),
    style: styles.picture,
    resizeMode: "cover",
  } as const;
  return animatedSplashScreen ? (
    <Animated.Image {...picture} entering={FadeIn.duration(300)} />
  ) : (
    <Image {...picture} />
  );
};

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
});
