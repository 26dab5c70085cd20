import { StyleSheet } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";

export const SplashBackground = () => {
  const { animatedSplashScreen } = useDynamicFlags().dynamicFlags;
  return (
    <Animated.Image
      key={String(Boolean(animatedSplashScreen))}
      source={require("../../../assets/img/launchScreen/splash_screen_bg.png")}
      style={styles.picture}
      resizeMode="cover"
      entering={animatedSplashScreen ? FadeIn.duration(300) : undefined}
    />
  );
};

const styles = StyleSheet.create({
  picture: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
});
