import type { FieldMergeFunction, Reference, TypePolicies } from "@apollo/client/cache";

/** The newest first. */
type MsgList = { nodes: readonly Reference[]; pageInfo: object };

/** The cache is kept on the device: a list that is longer begins anew with the next page. */
const LONGEST_JOINED = 200;

/**
 * A fetched page takes no message away that came by itself meanwhile, nor the older ones before somebody's eyes, unless
 * there may be others in between.
 */
const joinMsgs: FieldMergeFunction<MsgList> = (known, page, { args, readField }) => {
  const [newest, oldest] = [page.nodes[0], page.nodes.at(-1)];
  // Of a single message only the preview makes use.
  if (!known || args?.first === 1) return page;
  if (!newest || !oldest) return known;

  const orderOf = (msg: Reference) => readField<number>("groupMsgOrder", msg) ?? 0;
  const { nodes } = known;
  const firstKnown = nodes.findIndex((msg) => orderOf(msg) <= orderOf(newest));
  const newer = nodes.slice(0, firstKnown < 0 ? nodes.length : firstKnown);
  const older = nodes.slice(nodes.findLastIndex((msg) => orderOf(msg) >= orderOf(oldest)) + 1);
  const last = older.at(-1);
  const isWhole = last !== undefined && orderOf(last) === orderOf(oldest) - older.length;
  return isWhole && nodes.length <= LONGEST_JOINED
    ? { ...known, nodes: [...newer, ...page.nodes, ...older] }
    : { ...page, nodes: [...newer, ...page.nodes] };
};

export const msgLists: TypePolicies = { Group: { fields: { groupMsgs: { merge: joinMsgs } } } };
