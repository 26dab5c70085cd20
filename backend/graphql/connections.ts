/** Lists in pages. A cursor names the last row of its page, so that new rows do not shift the next page. */
export type Page = { first?: number | null; after?: string | null };

type Keyed = { id?: number; userId?: number | null; groupMsgOrder?: number };

const cursorOf = (row: Keyed) => String(row.groupMsgOrder ?? row.id ?? row.userId);

export const connect = <Row extends Keyed>(rows: readonly Row[], { first, after }: Page = {}) => {
  const start = after ? rows.findIndex((row) => cursorOf(row) === after) + 1 : 0;
  const nodes = rows.slice(start, first == null ? undefined : start + Math.max(first, 0));
  const last = nodes.at(-1);
  return {
    nodes,
    totalCount: rows.length,
    pageInfo: { hasNextPage: start + nodes.length < rows.length, endCursor: last ? cursorOf(last) : null },
  };
};
