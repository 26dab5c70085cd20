import type {
  FieldMergeFunction,
  ModifierDetails,
  NormalizedCacheObject,
  Reference,
  TypePolicies,
} from "@apollo/client/cache";

/** The newest first. */
type MsgList = {
  nodes: readonly Reference[];
  /** The cursor is null where only a fetched page can tell it. */
  pageInfo: { hasNextPage: boolean; endCursor: string | null };
};

/** The cache is kept on the device: a list that is longer begins anew with the next page. */
export const LONGEST_MSG_LIST = 200;
/** What can be read of it without a line. */
const KEPT = 50;

/** The field of a group that holds its messages, as far as they are loaded. Its preview has one of its own. */
export const LOADED_MSGS = "groupMsgs:loaded";

type ReadField = ModifierDetails["readField"];
const getOrder = (msg: Reference, readField: ReadField) => readField<number>("groupMsgOrder", msg) ?? 0;

/** One that is older than all that were loaded comes with its page. */
export const addToMsgList = (list: MsgList, msg: Reference, readField: ReadField): MsgList => {
  const order = getOrder(msg, readField);
  const { nodes } = list;
  const place = nodes.findIndex((each) => getOrder(each, readField) <= order);
  if (nodes[place]?.__ref === msg.__ref || (place < 0 && nodes.length > 0)) return list;
  return { ...list, nodes: nodes.toSpliced(Math.max(place, 0), 0, msg) };
};

/** Long lists keep their newest messages: whoever opens the conversation begins anew. */
export const cutMsgLists = (snapshot: NormalizedCacheObject): NormalizedCacheObject => {
  const cut = Object.entries(snapshot).flatMap(([id, record]) => {
    const list = record?.[LOADED_MSGS] as MsgList | undefined;
    if (!list || list.nodes.length <= LONGEST_MSG_LIST) return [];
    const pageInfo = { ...list.pageInfo, hasNextPage: true, endCursor: null };
    return [[id, { ...record, [LOADED_MSGS]: { ...list, nodes: list.nodes.slice(0, KEPT), pageInfo } }]];
  });
  return { ...snapshot, ...Object.fromEntries(cut) };
};

/**
 * A fetched page takes no message away that came by itself meanwhile, nor the older ones before somebody's eyes, unless
 * there may be others in between.
 */
const joinMsgs: FieldMergeFunction<MsgList> = (known, page, { args, readField }) => {
  const [newest, oldest] = [page.nodes[0], page.nodes.at(-1)];
  // Of a single message only the preview makes use.
  if (!known || args?.first === 1) return page;
  if (!newest || !oldest) return known;

  const orderOf = (msg: Reference) => getOrder(msg, readField);
  const { nodes, pageInfo } = known;
  const firstKnown = nodes.findIndex((msg) => orderOf(msg) <= orderOf(newest));
  const newer = nodes.slice(0, firstKnown < 0 ? nodes.length : firstKnown);
  const older = nodes.slice(nodes.findLastIndex((msg) => orderOf(msg) >= orderOf(oldest)) + 1);
  const last = older.at(-1);
  const isWhole = last !== undefined && orderOf(last) === orderOf(oldest) - older.length;
  const goesOn = !pageInfo.hasNextPage || pageInfo.endCursor !== null;
  return isWhole && goesOn && nodes.length <= LONGEST_MSG_LIST
    ? { ...known, nodes: [...newer, ...page.nodes, ...older] }
    : { ...page, nodes: [...newer, ...page.nodes] };
};

export const msgLists: TypePolicies = {
  Group: {
    fields: {
      groupMsgs: {
        keyArgs: (args) => (args?.first === 1 ? "groupMsgs:newest" : LOADED_MSGS),
        merge: joinMsgs,
      },
    },
  },
};
