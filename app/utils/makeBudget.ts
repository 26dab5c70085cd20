/**
 * Limits how much may be done: up to `atOnce`, and what was used comes back at the rate of `aSecond`. The function
 * that it returns takes the cost of the next step and tells whether that step is allowed.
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
