const twoDigits = (n: number) => String(Math.floor(n)).padStart(2, "0");

/** 1:02:05, or 02:05 below an hour. */
export const secondsToClock = (seconds: number): string => {
  const hours = Math.floor(seconds / 3600);
  return `${hours > 0 ? `${hours}:` : ""}${twoDigits((seconds / 60) % 60)}:${twoDigits(seconds % 60)}`;
};

/** 62:05: the minutes go on after an hour. */
export const secondsToMinuteClock = (seconds: number): string =>
  `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;
