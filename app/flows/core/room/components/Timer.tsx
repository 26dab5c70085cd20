import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreAnimatedLiveBackground } from "@/components/icons/CoreAnimatedLiveBackground";
import { skipTr } from "@/translation/tr";
import { secondsToClock } from "@/utils/clocks";

type Since = { since: string };

/** Never below 0: the server's clock may be ahead of the phone's. */
const secondsSince = (start: number) => Math.max(0, Math.floor((Date.now() - start) / 1000));

export const useTimerString = ({ since }: Since) => {
  const start = Date.parse(since);
  const [, setTick] = useState(0);
  useEffect(() => {
    const ticking = setInterval(() => setTick((tick) => tick + 1), 1000);
    return () => clearInterval(ticking);
  }, [start]);
  return secondsToClock(secondsSince(start));
};

/** A component of its own, so that only this part of a text is drawn anew every second. */
export const TimerString = ({ since }: Since) => skipTr(useTimerString({ since }));

/** How long a room has been going on. */
export const Timer = ({ since }: Since) => (
  <View style={styles.pill}>
    <CoreAnimatedLiveBackground semiTransparent />
    <PlioText type="microMono" colorType="light">
      <TimerString since={since} />
    </PlioText>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    height: rel(26),
    paddingHorizontal: rel(12),
    borderRadius: rel(13),
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
  },
});
