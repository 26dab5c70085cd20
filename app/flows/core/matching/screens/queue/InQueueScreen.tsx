/*
 * Shows a running search: the time waited against an estimate, the games searched for and a button
 * to cancel. The start time and the estimates come from the store, and a timer turns them into the
 * clock and the progress bar. The button only asks for the end of the search; useEndOfQueue is
 * what closes the screen. While matching is merely requested, a spinner is shown and the button
 * gives up the search locally named by giveUpSearch instead of sending the cancel request.
 */
import { useEffect, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { GradientView } from "@/components/GradientView";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { dispatch, request } from "@/requests/request";
import { useIsMatchingRequested } from "@/roomEngine/readModel/userState";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { secondsToClock } from "@/utils/clocks";
import { giveUpSearch } from "../../requestQuickMatch";
import { MatchingProgressBar } from "./MatchingProgressBar";
import { QueuedGames } from "./QueuedGames";
import { SearchingBuddy } from "./SearchingBuddy";
import { useEndOfQueue } from "./useEndOfQueue";

const cancel = () => dispatch(request("quickMatch/cancel"));

/** The seconds since the search began, and the server's estimate. When an estimate has passed, the next one is used. */
const useWaitingTime = () => {
  const { matchingStartTime, matchingDurationEstimates } = useTypedSelector(({ quickMatch }) => quickMatch);
  const [elapsed, setElapsed] = useState(0);
  const [estimateIndex, setEstimateIndex] = useState(0);
  // The server's list may be shorter than the default list that was used before it arrived.
  const last = matchingDurationEstimates.length - 1;
  // If the index had reached 2 and a list of two estimates arrives, `last` is 1 and the index
  // falls back to 1.
  const index = Math.min(estimateIndex, last);
  // Needs at least one estimate in the list: with none, `last` would be -1 and the estimate
  // undefined.
  const estimate = matchingDurationEstimates[index]!;

  // The timer's function holds the estimate and the index of its render, so a change of either has
  // to start a new timer.
  useEffect(() => {
    const start = matchingStartTime?.getTime() ?? Date.now();
    const timer = setInterval(() => {
      // Reads the clock instead of counting ticks, so late or skipped ticks do no harm: 12,700 ms
      // give 12. A start that lies in the future counts as 0.
      const seconds = Math.max(0, Math.floor((Date.now() - start) / 1000));
      setElapsed(seconds);
      // Estimates count from the start of the search, not from the one before. With 30 and 60,
      // second 30 still shows 30; at 31 the next one is taken and the progress falls from 31/30 to
      // 31/60. The last estimate stays even when it has passed.
      if (seconds > estimate && index < last) setEstimateIndex(index + 1);
    }, 1000);
    return () => clearInterval(timer);
  }, [estimate, index, last, matchingStartTime]);

  return { elapsed, estimate };
};

/**
 * Keeps the ticking state to itself, so that a new second renders this part again and not the
 * whole screen.
 */
const Wait = () => {
  const { elapsed, estimate } = useWaitingTime();
  return (
    <View style={styles.wait}>
      <MatchingProgressBar progress={elapsed / estimate} />
      <View style={styles.clock}>
        <Image source={nativeAssets.iconMatchingTimer} style={styles.timer} />
        <PlioText type="microMono" color="white">
          {skipTr(`${secondsToClock(elapsed)} / ${secondsToClock(estimate)}`)}
        </PlioText>
      </View>
    </View>
  );
};

export const InQueueScreen = () => {
  const { bottom } = useSafeAreaInsets();
  // Disables the button, so that a second tap cannot send another request while the first is under
  // way.
  const isCancelling = useTypedSelector(({ quickMatch }) => quickMatch.cancellingInProgress);
  const isRequested = useIsMatchingRequested();
  useEndOfQueue();
  // Used twice: it places the button and is part of the space kept free below the content. If it
  // is 24, that space is 24 + 48 + 24 = 96, which ends the content 24 above a button of height 48.
  const bottomMargin = Math.max(bottom, rel(24));

  return (
    <View style={styles.screen}>
      <PlioLoadingView dark isTransparent loading={isRequested}>
        <GradientView
          gradient={palette.gradientDeepPurple}
          style={[styles.content, { paddingBottom: bottomMargin + BUTTON_HEIGHT + rel(24) }]}
        >
          <PlioText type="subheadingBold" color="white" align="center">
            {staticTr(t("Searching for Teammates..."))}
          </PlioText>
          <Wait />
          <View style={styles.middle}>
            <SearchingBuddy />
            <QueuedGames />
          </View>
        </GradientView>
      </PlioLoadingView>
      <View style={[styles.button, { bottom: bottomMargin }]}>
        <CoreButtonPrimary
          variant="default"
          label={staticTr(t("Cancel"))}
          disabled={isCancelling}
          onPress={isRequested ? giveUpSearch : cancel}
        />
      </View>
    </View>
  );
};

/**
 * Reserves space only; it does not set the height of the button.
 */
const BUTTON_HEIGHT = rel(48);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1, gap: rel(24), paddingTop: fullScreenTopPadding + rel(24), paddingHorizontal: rel(24) },
  // Above the spinner, so that the user can leave even if the server does not answer.
  button: { position: "absolute", left: rel(24), right: rel(24) },
  wait: { gap: rel(8) },
  clock: {
    flexDirection: "row",
    alignSelf: "center",
    alignItems: "center",
    gap: rel(4),
    paddingVertical: rel(2),
    paddingHorizontal: rel(8),
    borderRadius: rel(12),
    backgroundColor: palette.white15,
  },
  timer: { width: rel(16), height: rel(16) },
  middle: { flex: 1, justifyContent: "center", gap: rel(16) },
});
