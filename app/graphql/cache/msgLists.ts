import type {
  FieldMergeFunction,
  ModifierDetails,
  NormalizedCacheObject,
  Reference,
  TypePolicies,
} from "@apollo/client/cache";

/** A part of a conversation, the newest message first. */
type MsgList = {
  nodes: readonly Reference[];
  /** The cursor is null after the list was cut: the next fetched page brings one. */
  pageInfo: { hasNextPage: boolean; endCursor: string | null };
};

/** A longer list is cut down when it is stored, and while it is shown if nobody reads the older messages. */
export const LONGEST_MSG_LIST = 200;
/** How many messages are kept of such a list. */
const MSGS_KEPT = 50;

/** The cache field of a group that holds its loaded messages. The newest one, for the preview, has its own field. */
export const LOADED_MSGS = "groupMsgs:loaded";

type ReadField = ModifierDetails["readField"];
const getOrder = (msg: Reference, readField: ReadField) => readField<number>("groupMsgOrder", msg) ?? 0;

/** Puts a new message in its place. One that is older than all loaded ones is left out: its page will bring it. */
export const addToMsgList = (list: MsgList, msg: Reference, readField: ReadField): MsgList => {
  const order = getOrder(msg, readField);
  const { nodes } = list;
  const place = nodes.findIndex((each) => getOrder(each, readField) <= order);
  if (nodes[place]?.__ref === msg.__ref || (place < 0 && nodes.length > 0)) return list;
  return { ...list, nodes: nodes.toSpliced(Math.max(place, 0), 0, msg) };
};

/** Drops the older messages. The next page that is fetched brings a cursor, and replaces all messages after it. */
export const cutMsgList = (list: MsgList): MsgList => ({
  ...list,
  nodes: list.nodes.slice(0, MSGS_KEPT),
  pageInfo: { ...list.pageInfo, hasNextPage: true, endCursor: null },
});

/** Cuts long lists down before they are stored. The rest is fetched again when the conversation is opened. */
export const cutMsgLists = (snapshot: NormalizedCacheObject): NormalizedCacheObject => {
  const cut = Object.entries(snapshot).flatMap(([id, record]) => {
    const list = record?.[LOADED_MSGS] as MsgList | undefined;
    if (!list || list.nodes.length <= LONGEST_MSG_LIST) return [];
    return [[id, { ...record, [LOADED_MSGS]: cutMsgList(list) }]];
  });
  return { ...snapshot, ...Object.fromEntries(cut) };
};

/**
 * Puts a fetched page into the list. Newer messages stay: they came by push while the page was on its way. Older
 * ones, which somebody may be reading, stay too if they follow the page without a gap.
 */
const joinMsgs: FieldMergeFunction<MsgList> = (known, page, { args, readField }) => {
  const [newest, oldest] = [page.nodes[0], page.nodes.at(-1)];
  // A single message is the preview of a conversation, which shows only the newest.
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
  return isWhole && goesOn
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
