/*
 * Sorts group members by the rank of their online status and, within one status, by ascending user
 * id, into a new array.
 */
import { onlineStatusSortOrder } from "@/utils/onlineStatus";
import type { GroupmateRecord } from "../../useGroupmatesQuery";

type Member = Pick<GroupmateRecord, "userId" | "onlineStatus">;

/**
 * A status that the table lacks ranks 0; a member without any status ranks Infinity, behind all
 * others.
 */
const rankOf = ({ onlineStatus }: Member) =>
  onlineStatus ? (onlineStatusSortOrder[onlineStatus] ?? 0) : Infinity;

/** Who can be reached first. */
export const sortGroupmates = <Groupmate extends Member>(groupmates: Groupmate[]) =>
  groupmates.toSorted((a, b) =>
    a.onlineStatus === b.onlineStatus ? a.userId - b.userId : rankOf(a) - rankOf(b),
  );
