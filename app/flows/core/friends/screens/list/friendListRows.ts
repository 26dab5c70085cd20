/** The rows of the friends list, and their positions. */
import { rel } from "@/components/tokens/sizes";
import { CORE_USER_LIST_ROW_HEIGHT } from "@/componentsCore/rows/CoreUserListRow";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import type { FriendOrGroup } from "../../useActiveFriendsAndGroups";

/** Rows that are not people. Their heights are known once they are drawn. */
export type Between = "banner" | "suggestions" | "inactiveHeader";
export type FriendListRow = FriendOrGroup | Between;
export type Heights = Record<Between, number>;

export const ROW_GAP = rel(4);
const ROW_LENGTH = CORE_USER_LIST_ROW_HEIGHT + ROW_GAP;
const ROWS_ABOVE_SUGGESTIONS = 3;

type People = {
  active: FriendOrGroup[];
  inactive: FriendRecord[];
  isInactiveShown: boolean;
};

export const arrangeRows = ({ active, inactive, isInactiveShown }: People): FriendListRow[] => {
  if (active.length + inactive.length === 0) return [];
  return [
    "banner",
    ...active.slice(0, ROWS_ABOVE_SUGGESTIONS),
    "suggestions",
    ...active.slice(ROWS_ABOVE_SUGGESTIONS),
    ...(inactive.length > 0 ? (["inactiveHeader"] as const) : []),
    ...(isInactiveShown ? inactive : []),
  ];
};

/** Lets the list scroll to any row without having drawn those above it. */
export const layOutRows = (rows: FriendListRow[], heights: Heights) => {
  let end = 0;
  return rows.map((row, index) => {
    const length = typeof row === "string" ? heights[row] : ROW_LENGTH;
    const offset = end;
    end += length;
    return { length, offset, index };
  });
};
