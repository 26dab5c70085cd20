/** So much at once, and so much more with every second. What goes beyond it is refused, and costs nothing. */
export const makeBudget = ({ atOnce, aSecond }: { atOnce: number; aSecond: number }) => {
  let left = atOnce;
  let countedAt = Date.now();
  return (cost = 1): boolean => {
    const now = Date.now();
    left = Math.min(atOnce, left + (Math.max(0, now - countedAt) / 1000) * aSecond);
    countedAt = now;
    if (cost > left) return false;
    left -= cost;
    return true;
  };
};
