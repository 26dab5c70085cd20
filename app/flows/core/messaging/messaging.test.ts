/*
 * Runs the messaging ducks in a test store and checks which conversation becomes selected, which
 * screens are asked for, and how an older page joins a loaded list. Navigation is mocked, so the
 * open screens come from the state that a test prepares, and the recorded calls are the result.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import { change, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import type { State } from "@/store/initialState";
import { OrderedSet } from "@/utils/OrderedSet";
import { friendsDucks } from "./friendsDucks";
import { msgsDucks } from "./msgsDucks";
import { addOlderPage } from "./useGroupWithPaginatedMsgsQuery";

// Jest lifts this above the imports, so the ducks already receive the mock when they load.
jest.mock("@/routes/navigationService", () => ({ navigate: jest.fn() }));

const start = (prepare?: (state: State) => void) => runDucks([...msgsDucks, ...friendsDucks], prepare).store;

/**
 * The set becomes an array so that toEqual can compare plain values.
 */
const selection = (store: ReturnType<typeof start>) => {
  const { selectedGroupId, selectedGroupMsgOrder, _newGroupFriendIds } = store.getState().msgs;
  return [selectedGroupId, selectedGroupMsgOrder, _newGroupFriendIds.toArray()];
};

/**
 * Builds the nested routes: the core screen with one tab comes first, and the screens named in
 * `above` follow it.
 */
const onTab =
  (name: string, above: { name: string }[] = []) =>
  (state: State) => {
    state.appUser.loginStatus = "LOGGED_IN";
    const core = { name: "CORE", state: { index: 0, routes: [{ name }] } };
    state.navigation = [{ name: "TOP_LEVEL", state: { routes: [core, ...above] } }];
  };

/**
 * Argument lists, in the form in which the mock records its calls.
 */
const toFriends = ["CORE", { screen: "FRIENDS_TAB" }];
const toConversation = ["MSG", { screen: "MSG_SCREEN" }];

describe("opening a conversation", () => {
  it("selects the group even where a friend is named, and a friend without a group", () => {
    const store = start();
    store.dispatch(
      request("msgs/openMessaging", { selectedGroupId: 7, selectedGroupMsgOrder: 3, friendId: 5 }),
    );
    expect(selection(store)).toEqual([7, 3, []]);
    // Uses the same store on purpose: group 7 and message 3 must both be cleared when a friend
    // without a group is opened.
    store.dispatch(request("msgs/openMessaging", { selectedGroupId: null, friendId: 5 }));
    expect(selection(store)).toEqual([null, null, [5]]);
  });

  it.each([
    ["from the friends tab", onTab("FRIENDS_TAB"), [toConversation]],
    ["from another tab", onTab("GAMES_TAB"), [toFriends, toConversation]],
    [
      "from a screen above the friends tab",
      onTab("FRIENDS_TAB", [{ name: "NEW_CHAT" }]),
      [toFriends, toConversation],
    ],
    ["during the search for a teammate", onTab("GAMES_TAB", [{ name: "IN_QUEUE" }]), [toConversation]],
    // A tap on a notification must not throw away what has been typed.
    ["over one that is open", onTab("FRIENDS_TAB", [{ name: "MSG" }]), [toConversation]],
  ])("%s keeps the right screens below it", (_, prepare, steps) => {
    // The mock is shared by all rows, so calls from the row before would be counted too.
    jest.mocked(navigate).mockClear();
    start(prepare).dispatch(request("msgs/openMessaging", { selectedGroupId: 7 }));
    // Compares the whole list in order, so a superfluous step fails as well.
    expect(jest.mocked(navigate).mock.calls).toEqual(steps);
  });
});

// Each row holds a title, the change, the group selected before and the one expected after. With
// friend 5 being written to, a group for friend 6 leaves the selection at null; a null friend
// skips that check, so 7 becomes 9.
it.each([
  ["of the friend who is written to", { groupId: 9, friendId: 5 }, null, 9],
  ["of somebody else", { groupId: 9, friendId: 6 }, null, null],
  ["while another conversation is open", { groupId: 9, friendId: 5 }, 7, 7],
  ["that the user has just made", { groupId: 9, friendId: null }, 7, 9],
])("a new conversation %s: %j", (_, made, selectedGroupId, expected) => {
  const store = start(({ msgs }) => {
    // Friend 5 stays set even where group 7 is selected, so that in the third row the open group
    // alone stops the change.
    Object.assign(msgs, { selectedGroupId, _newGroupFriendIds: OrderedSet([5]) });
  });
  store.dispatch(change("friends/selectMsgsGroup", made));
  expect(store.getState().msgs.selectedGroupId).toBe(expected);
});

// `after` is the cursor behind which the page was fetched. The loaded list ends at "7", so a page
// after "7" is joined and its second 7 dropped, while one after "5" is left out.
it.each([
  ["without doubles", "7", [7, 6, 5], [9, 8, 7, 6, 5]],
  ["but not behind a gap", "5", [4, 3], [9, 8, 7]],
])("older messages join the list %s", (_, after, page, expected) => {
  const toGroup = (orders: number[]) => {
    const nodes = orders.map((groupMsgOrder) => ({ groupMsgOrder }));
    // The cast lets a stub with just these fields pass for a query result.
    return { groupMsgs: { nodes, pageInfo: { endCursor: String(orders.at(-1)) } } } as never;
  };
  const group = addOlderPage(toGroup([9, 8, 7]), toGroup(page), after);
  expect(group?.groupMsgs.nodes.map(({ groupMsgOrder }) => groupMsgOrder)).toEqual(expected);
});
