import { useIsFocused } from "@react-navigation/native";
import { useCallback, useEffect, useRef, useState, type RefObject } from "react";

type AutoScroll = {
  listRef: RefObject<{ scrollToOffset: (params: { offset: number; animated: boolean }) => void } | null>;
  /** The last offset that the list has told. */
  scrollOffset: RefObject<number>;
  listSize: number;
  itemScrollWidth: number;
  /** In milliseconds, as is the next. */
  autoScrollEvery: number;
  resumeSinceLastInteraction: number;
};

/** Long enough for the move itself, and half a second to see what has come. */
const SETTLES_AFTER = 900;

/** Moves a list on by itself for as long as somebody looks at it and nobody touches it. */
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
  const movedAt = useRef(-Infinity);
  const resumeTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (!isEnabled || !isFocused) return;
    const timer = setInterval(() => {
      const current = Math.round(scrollOffset.current / itemScrollWidth);
      const target = current >= listSize - 1 ? 0 : current + 1;
      movedAt.current = performance.now();
      listRef.current?.scrollToOffset({ offset: target * itemScrollWidth, animated: true });
    }, autoScrollEvery);
    return () => clearInterval(timer);
  }, [autoScrollEvery, isEnabled, isFocused, itemScrollWidth, listRef, listSize, scrollOffset]);

  useEffect(() => () => clearTimeout(resumeTimer.current), []);

  const onDragStart = useCallback(() => {
    clearTimeout(resumeTimer.current);
    setIsEnabled(false);
  }, []);
  const onDragEnd = useCallback(() => {
    clearTimeout(resumeTimer.current);
    resumeTimer.current = setTimeout(() => setIsEnabled(true), resumeSinceLastInteraction);
  }, [resumeSinceLastInteraction]);
  /** Whoever presses now may have meant what stood there a moment ago. */
  const hasJustMoved = useCallback(() => performance.now() - movedAt.current < SETTLES_AFTER, []);
  return { onDragStart, onDragEnd, hasJustMoved };
};
