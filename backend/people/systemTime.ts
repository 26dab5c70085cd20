let latest = 0;

/**
 * The time now, later at every call: phones keep what they know of a friend unless news bears a later time, and two
 * things can happen within a millisecond.
 */
export const getSystemTime = (): string => {
  latest = Math.max(Date.now(), latest + 1);
  return new Date(latest).toISOString();
};
