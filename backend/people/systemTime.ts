let latest = 0;

/**
 * The time now, but always later than at the call before, even within a millisecond: phones ignore news of a friend
 * that is not newer than what they know.
 */
export const getSystemTime = (): string => {
  latest = Math.max(Date.now(), latest + 1);
  return new Date(latest).toISOString();
};
