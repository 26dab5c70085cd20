import { useCallback, useEffect, useRef, useState } from "react";
import { useValueRef } from "@/utils/useValueRef";
import type { InviteListItem } from "../inviteListItem";

type InviteRows = { invited: InviteListItem[]; others: InviteListItem[] };

const REST = 1000;

const orderOf = ({ invited, others }: InviteRows) =>
  [invited, others].map((rows) => rows.map(({ key }) => key).join()).join("|");

const splitItems = (items: InviteListItem[]): InviteRows => ({
  invited: items.filter(({ roomStatus }) => roomStatus === "INVITED" || roomStatus === "GONE_LEFT"),
  others: items.filter(({ roomStatus }) => !roomStatus),
});

/**
 * Updates the rows at once, but their order only when it has not changed for a second. Otherwise the user could press a
 * row that has just moved under the finger.
 */
export const useInviteListDebouncedSections = (items: InviteListItem[]) => {
  const rows = splitItems(items);
  const order = orderOf(rows);
  const latest = useValueRef(rows);
  const [settled, setSettled] = useState(rows);
  const settledOrder = orderOf(settled);

  // The first rows are shown at once.
  if (settledOrder === "|" && order !== "|") setSettled(rows);

  useEffect(() => {
    const resting = setTimeout(() => setSettled(latest.current), REST);
    return () => clearTimeout(resting);
  }, [latest, order]);

  const shownOrder = useRef(settledOrder);
  const movedAt = useRef(-Infinity);
  useEffect(() => {
    if (shownOrder.current === settledOrder) return;
    shownOrder.current = settledOrder;
    movedAt.current = Date.now();
  }, [settledOrder]);
  const hasJustMoved = useCallback(() => Date.now() - movedAt.current < REST, []);

  const byKey = new Map(items.map((item) => [item.key, item]));
  const renew = (known: InviteListItem[]) => known.map((item) => byKey.get(item.key) ?? item);
  return { invited: renew(settled.invited), others: renew(settled.others), hasJustMoved };
};
