/*
 * Runs an interval that scrolls a list by one item per tick, based on the offset the caller keeps
 * in `scrollOffset`. The interval exists while the screen is focused and `isEnabled` is true; a
 * drag start clears that state and a timer set at the drag end restores it. The caller has to
 * report both ends of a drag and keep the offset up to date.
 */
import { useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect, useRef, useState, type RefObject } from "react";

type AutoScroll = {
  listRef: RefObject<{ scrollToOffset: (params: { offset: number; animated: boolean }) => void } | null>;
  /** The latest scroll offset of the list. */
  scrollOffset: RefObject<number>;
  listSize: number;
  itemScrollWidth: number;
  /** Both in milliseconds. */
  autoScrollEvery: number;
  /**
   * Counted from the end of the last drag. The first move then takes a further `autoScrollEvery`:
   * 10000 + 5000 = 15000 ms with the values of the featured row.
   */
  resumeSinceLastInteraction: number;
};

/** In milliseconds: how long an animated move takes. */
const MOVES_FOR = 400;

/** Moves a list on automatically while its screen is in view and the user does not touch it. */
export const useAutoScroll = ({
  listRef,
  scrollOffset,
  listSize,
  itemScrollWidth,
  autoScrollEvery,
  resumeSinceLastInteraction,
}: AutoScroll) => {
  const isFocused = useIsFocused();
  const [isEnabled, setIsEnabled] = useState(true);
  // Minus infinity makes `isMovingOn` false until the first move.
  const movedAt = useRef(-Infinity);
  const resumeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (!isEnabled || !isFocused) return;
    const timer = setInterval(() => {
      // Rounding finds the nearest item when the list rests slightly off: with a width of 100,
      // offset 1040 is item 10 and the target is 1100.
      const current = Math.round(scrollOffset.current / itemScrollWidth);
      const target = current >= listSize - 1 ? 0 : current + 1;
      movedAt.current = performance.now();
      listRef.current?.scrollToOffset({ offset: target * itemScrollWidth, animated: true });
    }, autoScrollEvery);
    return () => clearInterval(timer);
  }, [autoScrollEvery, isEnabled, isFocused, itemScrollWidth, listRef, listSize, scrollOffset]);

  useEffect(() => () => clearTimeout(resumeTimer.current), []);

  const onDragStart = useCallback(() => {
    // Without this, a touch during the rest could be interrupted when the earlier timer runs out.
    clearTimeout(resumeTimer.current);
    setIsEnabled(false);
  }, []);
  const onDragEnd = useCallback(() => {
    clearTimeout(resumeTimer.current);
    resumeTimer.current = setTimeout(() => setIsEnabled(true), resumeSinceLastInteraction);
  }, [resumeSinceLastInteraction]);
  // Compares times and not state, so a move causes no render, and the function keeps its identity
  // for callers that memoize on it.
  const isMovingOn = useCallback(() => performance.now() - movedAt.current < MOVES_FOR, []);
  return { onDragStart, onDragEnd, isMovingOn };
};
