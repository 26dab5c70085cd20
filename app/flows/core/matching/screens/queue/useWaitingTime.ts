import { useEffect, useState } from "react";
import { useTypedSelector } from "@/store/useTypedSelector";

/** Seconds since the search began, and how long it may take: the next estimate follows once one has passed. */
export const useWaitingTime = () => {
  const { matchingStartTime, matchingDurationEstimates } = useTypedSelector(({ quickMatch }) => quickMatch);
  const [elapsed, setElapsed] = useState(0);
  const [estimateIndex, setEstimateIndex] = useState(0);
  // The server's own list may be shorter than the one that stood in for it.
  const last = matchingDurationEstimates.length - 1;
  const index = Math.min(estimateIndex, last);
  const estimate = matchingDurationEstimates[index]!;

  useEffect(() => {
    const start = matchingStartTime?.getTime() ?? Date.now();
    const timer = setInterval(() => {
      const seconds = Math.max(0, Math.floor((Date.now() - start) / 1000));
      setElapsed(seconds);
      if (seconds > estimate && index < last) setEstimateIndex(index + 1);
    }, 1000);
    return () => clearInterval(timer);
  }, [estimate, index, last, matchingStartTime]);

  return { elapsed, estimate };
};
