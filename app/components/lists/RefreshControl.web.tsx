/*
 * Wraps a scrolled list in a browser and turns a downward pull, by mouse or finger, into a
 * refresh. A press records where the pull starts, moves turn the distance into `pull`, and the
 * release calls `onRefresh` if the pull was long enough. `pull` also places the spinner, which
 * follows the finger and stays in view while `refreshing` is true. The listeners are added once,
 * so they read the newest props through `latest`.
 */
import { useEffect, useRef, useState } from "react";
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from "react-native";
import { rel } from "@/components/tokens/sizes";
import { swallowClick } from "./swallowClick.web";

const LONGEST_PULL = rel(96);
/**
 * Compared with the distance after `RESISTANCE`, so the finger itself has to travel twice as far.
 */
const PULL_TO_REFRESH = rel(56);
/** The list moves this many times less than the finger. */
const RESISTANCE = 2;
const SIZE = rel(40);

/** Pulling a list down from its top refreshes it. Phones have this built in. */
export const RefreshControl = ({
  refreshing,
  onRefresh,
  enabled = true,
  progressViewOffset = 0,
  colors = [],
  progressBackgroundColor,
  style,
  children,
}: RefreshControlProps) => {
  const frame = useRef<View>(null);
  // A pull is free to start only while the control is enabled and no refresh is running.
  const latest = useRef({ onRefresh, isFree: enabled && !refreshing });
  const [pull, setPull] = useState(0);

  useEffect(() => {
    latest.current = { onRefresh, isFree: enabled && !refreshing };
  }, [onRefresh, enabled, refreshing]);

  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    const listening = new AbortController();
    let startedAt: number | null = null;
    // Kept beside the state `pull`, because the listeners belong to the first render and would see
    // its old state.
    let pulled = 0;

    const heightOf = (event: MouseEvent | TouchEvent) =>
      "touches" in event ? (event.touches[0]?.clientY ?? 0) : event.clientY;
    const start = (event: MouseEvent | TouchEvent) => {
      // The list has to be the first child of the frame, so the spinner is drawn after `children`.
      // Without a child the position counts as the top.
      const isAtTop = (element.firstElementChild?.scrollTop ?? 0) <= 0;
      startedAt = isAtTop && latest.current.isFree ? heightOf(event) : null;
    };
    const move = (event: MouseEvent | TouchEvent) => {
      if (startedAt === null) return;
      // With a start at 100 and the finger at 180, the pull is 80 / 2 = 40. Moving above the start
      // gives 0, not a negative pull.
      pulled = Math.min(LONGEST_PULL, Math.max(0, heightOf(event) - startedAt) / RESISTANCE);
      setPull(pulled);
    };
    const end = () => {
      if (pulled >= PULL_TO_REFRESH) latest.current.onRefresh?.();
      startedAt = null;
      pulled = 0;
      setPull(0);
    };
    const letGo = () => {
      // Letting go after a pull must not press the row under the mouse.
      if (pulled > 0) swallowClick();
      // Comes after the check above, because it sets `pulled` back to 0.
      end();
    };

    const { signal } = listening;
    element.addEventListener("mousedown", start, { signal });
    element.addEventListener("touchstart", start, { signal, passive: true });
    window.addEventListener("mousemove", move, { signal });
    window.addEventListener("touchmove", move, { signal, passive: true });
    window.addEventListener("mouseup", letGo, { signal });
    window.addEventListener("touchend", end, { signal });
    window.addEventListener("touchcancel", end, { signal });
    return () => listening.abort();
  }, []);

  // At a pull of 0 the spinner lies wholly above the offset; at a pull of `SIZE` its upper edge
  // has reached it.
  const top = progressViewOffset + (refreshing ? rel(16) : pull - SIZE);
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {children}
      {(refreshing || pull > 0) && (
        <View style={[styles.spinner, { top, backgroundColor: progressBackgroundColor }]}>
          <ActivityIndicator color={colors?.[0]} animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { overflow: "hidden" },
  spinner: {
    position: "absolute",
    alignSelf: "center",
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    justifyContent: "center",
  },
});
