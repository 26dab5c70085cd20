/**
 * Limits the rate of steps: `atOnce` is the cost that is allowed at the same time, and `aSecond` how much of it becomes
 * free again each second. The returned function takes the cost of the next step and tells whether it is allowed.
 */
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
