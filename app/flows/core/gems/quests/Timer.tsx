/*
 * Shows how long a quest still runs, by the server's clock. The hook keeps the time left in state
 * and sets one timer at a time, aimed at the moment when the rounded-up minutes change. Timers run
 * only while the app is active, and each restart reads the clock afresh.
 */
import { useAtomValue } from "jotai";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { serverTimeOffsetAtom } from "@/graphql/queries/serverTimeOffset";
import { appStateAtom } from "@/atoms/appStateAtom";
import { formatTimeDiff } from "./formatTimeDiff";
import { getServerTime } from "./serverTime";

const MINUTE = 60_000;

/** Updates only when the shown minutes change. */
const useTimeLeft = (expiresAt: Date) => {
  // Kept at zero or above, because formatTimeDiff turns negative times into an empty text.
  const readTimeLeft = () => Math.max(0, expiresAt.getTime() - getServerTime());
  const [timeLeft, setTimeLeft] = useState(readTimeLeft);
  const isActive = useAtomValue(appStateAtom) === "active";
  const serverTimeOffset = useAtomValue(serverTimeOffsetAtom);
  // As a number it compares by value, so a new Date for the same moment does not restart the
  // effect.
  const end = expiresAt.getTime();

  useEffect(() => {
    if (!isActive) return;
    let timer: ReturnType<typeof setTimeout>;
    const tick = () => {
      const left = Math.max(0, end - getServerTime());
      setTimeLeft(left);
      // With 150,000 ms left, "0h 03m" is shown and the next tick comes after 30,000 ms, when
      // exactly two minutes remain. There the remainder is 0, and MINUTE takes its place; a delay
      // of 0 would make the timer spin.
      if (left > 0) timer = setTimeout(tick, left % MINUTE || MINUTE);
    };
    // Runs at once, so that the time spent in the background is caught up on return.
    tick();
    return () => clearTimeout(timer);
  }, [end, isActive, serverTimeOffset]);

  return timeLeft;
};

export const Timer = ({ expiresAt }: { expiresAt: Date }) => (
  <View style={styles.pill}>
    <CoreIcon icon="stopwatch" size={rel(12)} color="lilac" />
    <PlioText type="microBold" color="lilac">
      {formatTimeDiff(useTimeLeft(expiresAt))}
    </PlioText>
  </View>
);

const HEIGHT = rel(14);

const styles = StyleSheet.create({
  pill: {
    height: HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    gap: rel(2),
    paddingLeft: rel(2),
    paddingRight: rel(6),
    borderRadius: HEIGHT / 2,
    backgroundColor: palette.plum,
  },
});
