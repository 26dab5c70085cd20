import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { FadeInDown, FadeOutUp } from "react-native-reanimated";
import { Animated } from "@/components/Animated";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { msg, skipTr, staticTr, t } from "@/translation/tr";

const texts = [
  msg("powering up"),
  msg("crawling dungeon"),
  msg("gathering pixels"),
  msg("spawning good vibes"),
  msg("calibrating epic loot"),
  msg("unlocking secret levels"),
  msg("adding extra lives"),
  msg("preparing boss battles"),
  msg("herding digital cats"),
  msg("activating fun times"),
];

const shownFor = 4000;
const dotsAppearAfter = [1500, 2000, 2500];

const Dots = () => {
  const [count, setCount] = useState(0);

  useEffect(() => {
    const timers = dotsAppearAfter.map((delay, index) => setTimeout(() => setCount(index + 1), delay));
    return () => timers.forEach(clearTimeout);
  }, []);

  return (
    <View style={styles.dotBox}>
      <View style={[styles.shownDots, { width: rel(7) * count }]}>
        <PlioText type="body" color="white" numberOfLines={1} customStyle={styles.dots}>
          {skipTr("...")}
        </PlioText>
      </View>
    </View>
  );
};

/** Shows one text after the other while the app loads, beginning with a random one. */
export const RotatingSplashScreenText = () => {
  const { animatedSplashScreen } = useDynamicFlags().dynamicFlags;
  const [index, setIndex] = useState(-1);

  useEffect(() => {
    const next = (current: number) =>
      current === -1 ? Math.floor(Math.random() * texts.length) : current + 1;
    const timer = setInterval(() => setIndex(next), shownFor);
    return () => clearInterval(timer);
  }, []);

  const text = texts[index % texts.length];
  if (text === undefined) return null;
  return (
    <Animated.View
      key={index}
      style={styles.line}
      entering={animatedSplashScreen ? FadeInDown.duration(800) : undefined}
      exiting={animatedSplashScreen ? FadeOutUp.duration(800) : undefined}
    >
      <PlioText type="body" color="white" numberOfLines={1}>
        {staticTr(t(text))}
      </PlioText>
      <Dots />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  line: {
    position: "absolute",
    top: "85%",
    left: 0,
    right: 0,
    flexDirection: "row",
    justifyContent: "center",
  },
  dotBox: { width: rel(24) },
  shownDots: { overflow: "hidden" },
  dots: { width: rel(24) },
});
