/*
 * Joins names into one translated phrase; an empty list gives undefined, and a single name comes
 * back unchanged.
 */
import { staticTr, t } from "@/translation/tr";

/** "Ann, Ben and Cat". */
export const formatUsernamesString = (names: string[]): string | undefined => {
  const firstUsernames = names.slice(0, -1).join(", ");
  const remainingUsername = names.at(-1);
  if (!firstUsernames || remainingUsername === undefined) return remainingUsername;
  return staticTr(t("{firstUsernames} and {remainingUsername}", { firstUsernames, remainingUsername }));
};
