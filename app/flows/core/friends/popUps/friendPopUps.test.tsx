/*
 * Opens the pop-ups by their routes against a test server, presses buttons by their labels and
 * compares the open routes, the dispatched actions, the alerts and the variables that reached the
 * server. Each test starts with user 1 looking at the friend Ada, who is user 2, and changes the
 * server's fields before it opens a pop-up. The cache and the server are renewed before each test,
 * so the order of the tests does not matter.
 */
import { act, screen } from "@testing-library/react-native";
import { client } from "@/graphql/client";
import { FriendsAndGroupsDocument } from "@/graphql/documents.generated";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { startTestServer } from "@/graphql/testing/testServer";
import { navigate } from "@/routes/navigationService";
import { OrderedSet } from "@/utils/OrderedSet";
import { getPlioUserStatusText } from "../getPlioUserStatusText";
import {
  alerts,
  currentParams,
  openRoute,
  openRoutes,
  pass,
  type Change,
} from "@/navigation/testing/openRoute";

/**
 * Replaced before each test; the helpers below read it when they are called, so they see the
 * current one.
 */
let server: ReturnType<typeof startTestServer>;
const profile = { userId: 2, displayName: "Ada", avatar: [7] };
/**
 * Puts the same record into the lookup of one friend and into the list of friends, so that the two
 * cannot contradict each other. The given fields replace the defaults.
 */
const setFriend = (fields: object = {}) => {
  const nodes = [
    {
      id: 20,
      aboutUserId: 2,
      status: "FRIEND",
      onlineStatus: "LOBBY",
      groupId: 4,
      joinableRoom: null,
      requestGroup: null,
      userProfileEditable: profile,
      ...fields,
    },
  ];
  server.fields.userUserFriends = { nodes };
  server.fields.currentUserFriends = { nodes };
};
/**
 * The requests with this operation name, in the order in which they were sent.
 */
const asked = (name: string) => server.requests.filter(({ operationName }) => operationName === name);
/**
 * Makes a resolver that fails with an error whose message carries the code in its second pair of
 * brackets.
 */
const refuse = (code: string) => () => {
  throw new Error(`[halvo][${code}]`);
};
const state: Change = { appUser: { id: 1 } };

beforeEach(async () => {
  jest.useFakeTimers();
  server = startTestServer({ userById: { id: 2 }, userProfileEditableByUserId: profile });
  setFriend();
  // The client is shared by the tests, and a friend cached by one would otherwise show up in the
  // next.
  await client.clearStore();
});

// The second column is the full text, the third what is left with hideOfflineInactive. An unknown
// status reads as Offline, while an empty or missing one has no text in either case.
it.each([
  ["ROOM", "In Voice Room", "In Voice Room"],
  ["AWAY", "Away", "Away"],
  ["INACTIVE", "Inactive", ""],
  ["OFFLINE", "Offline", ""],
  ["SOMETHING_NEW", "Offline", ""],
  ["", undefined, undefined],
  [null, undefined, undefined],
])("describes the status %s as %s", (status, text, shortText) => {
  expect(getPlioUserStatusText({ status })).toBe(text);
  expect(getPlioUserStatusText({ status, hideOfflineInactive: true })).toBe(shortText);
});

describe("a friend in the stories row", () => {
  const open = () => openRoute("STORIES_POP_UP", { params: { friendId: 2 }, state });
  const openConversation = { type: "msgs/openMessaging", status: "RUN", selectedGroupId: 4, friendId: 2 };

  // The first row also has a joinable room, which shows that accepting the request comes before
  // joining.
  it.each([
    [{ status: "REQUEST_RECEIVER", joinableRoom: { id: 9 } }, "Accept Friend Request", [openConversation]],
    [
      { joinableRoom: { id: 9 } },
      "Join Voice Chat",
      [{ type: "room/handleJoinRoom", status: "RUN", friendId: 2, source: "FRIENDS_STORY_ACTIONS" }],
    ],
    [
      { onlineStatus: "ROOM" },
      "Ask to Join Voice Chat",
      [{ type: "friends/selectMsgsGroup", friendId: 2, groupId: 1 }],
    ],
    [
      { onlineStatus: "OFFLINE" },
      "Start Voice Chat",
      [
        {
          type: "room/createRoomAndRing",
          status: "RUN",
          userJourney: [{ view: "StoriesPopUp", action: { type: "tapRing" } }],
          friendId: 2,
          groupId: null,
          source: "FRIEND_ROOM_STORIES_FRIEND",
        },
      ],
    ],
    [{}, "Go to Messages", [openConversation]],
  ])("with %j has the button %s", async (fields, label, expected) => {
    setFriend(fields);
    const { actions, press } = await open();
    await press(label);
    // Only CORE is left, so each of these buttons has closed the pop-up too.
    expect([openRoutes(), actions]).toEqual([["CORE"], expected]);
  });

  it("can be accepted, or asked whether their room has a free place", async () => {
    setFriend({ status: "REQUEST_RECEIVER" });
    await (await open()).press("Accept Friend Request");
    expect(asked("acceptFriendRequest")[0]?.variables).toEqual({ userId: 1, aboutUserId: 2 });
    expect(alerts()).toEqual([["SUCCESS", "You became friends with Ada!"]]);
    screen.unmount();

    // The pop-up reads its friend with cache-first, so without this it would show the received
    // request again.
    await client.clearStore();
    setFriend({ onlineStatus: "ROOM" });
    server.fields.currentUserSendFriendMsg = refuse("NOT_AVAILABLE");
    await (await open()).press("Ask to Join Voice Chat");
    expect(asked("SendFriendMsg")[0]?.variables).toEqual({ aboutUserId: 2, cannedMsgId: 115 });
    // The alert about success must not appear when the message is refused.
    expect(alerts()).toEqual([["ERR", "Your message couldn't be sent. Please retry."]]);
  });

  it("cannot be called while matching", async () => {
    setFriend({ onlineStatus: "MATCHING_IN_PROGRESS" });
    await open();
    // The button is looked up as disabled, so the test would also fail if it were hidden.
    expect(screen.getByRole("button", { name: "Start Voice Chat", disabled: true })).toBeTruthy();
  });

  it("who was removed meanwhile closes the pop-up", async () => {
    // The query succeeds but finds nobody, which makes the pop-up go back by itself.
    server.fields.userUserFriends = { nodes: [] };
    await open();
    expect(openRoutes()).toEqual(["CORE"]);
  });
});

describe("on a friend's profile", () => {
  // GROUP differs from the fallback FRIEND, so the test of the report can tell that the param is
  // passed on.
  const open = (actionSet: "friendship" | "more") =>
    openRoute("CURRENT_FRIEND_ACTIONS_POP_UP", {
      params: { friendId: 2, actionSet, feedbackType: "GROUP", popToTopAfterRemove: true },
      state,
    });
  // Reads the friends list from the cache, not from the server.
  const friendIds = () => useFriendsAndGroupsQuery.read({}).friends.map(({ id }) => id);

  beforeEach(async () => {
    // Fills the cached list first: an empty list after the removal would prove nothing otherwise.
    await client.query({ query: FriendsAndGroupsDocument });
  });

  it.each([false, true])(
    "the friend is removed, and gone from the lists (answer lost: %s)",
    async (isLost) => {
      const { press } = await open("friendship");
      // The removal takes effect on the server, but its answer ends as a network error. The lookup
      // that follows finds the status REMOVED, so the removal counts as done.
      if (isLost)
        server.answer = () => {
          // Only the first request fails; the lookup after it needs a real answer.
          server.answer = null;
          setFriend({ status: "REMOVED" });
          return Response.error();
        };
      await press("Remove Friend");
      expect(asked("RemoveFriend")[0]?.variables).toEqual({ friendId: 2 });
      // Both rows must end alike: a lost answer makes no difference to the lists or the screen.
      expect([friendIds(), openRoutes(), currentParams()]).toEqual([
        [],
        ["CORE"],
        { screen: "FRIENDS_TAB", pop: true },
      ]);
    },
  );

  it("a late answer leaves the user on the screen that they have opened meanwhile", async () => {
    let answer = (_value: object) => {};
    // Keeps the removal open until the test calls answer, which leaves time to go to another
    // screen.
    server.fields.currentUserRemoveFriendship = () => new Promise((resolve) => (answer = resolve));
    await (await open("friendship")).press("Remove Friend");
    act(() => navigate("SETTINGS"));
    answer({});
    await pass();
    // The late answer still takes the friend out of the list; only the jump to the friends tab is
    // left out.
    expect([friendIds(), openRoutes()]).toEqual([[], ["CORE", "SETTINGS"]]);
  });

  it("a friend who could not be removed stays", async () => {
    server.fields.currentUserRemoveFriendship = refuse("USER_FRIEND_NOT_FOUND");
    await (await open("friendship")).press("Remove Friend");
    // The friend is still listed under id 2, because the cache is changed only after a success.
    expect([friendIds(), alerts()]).toEqual([[2], [["ERR", "Remove friend failed! Please try again."]]]);
    // No params means that the jump to the friends tab did not happen.
    expect(currentParams()).toBeUndefined();
  });

  it("a report begins", async () => {
    await (await open("more")).press("Block and Report");
    expect([openRoutes(), currentParams()]).toEqual([
      ["CORE", "REPORT_USER_ACTION_SHEET"],
      { feedbackType: "GROUP", aboutUserId: 2, displayName: "Ada", avatar: [7] },
    ]);
  });
});

// In both rows the friend has a friendship status, so the report is about a FRIEND even while
// conversation 4 is selected.
it.each([
  ["FRIEND", 4, "FRIEND"],
  ["REQUEST_REJECTED", null, "FRIEND"],
])("a rejected request can be reported (%s, conversation %s)", async (status, groupId, feedbackType) => {
  setFriend({ status });
  // In the second row no group is selected, and this set is all that names user 2 in the state.
  const _newGroupFriendIds = OrderedSet([2]);
  const { press } = await openRoute("REPORT_FRIEND_REQUEST_POP_UP", {
    state: { msgs: { selectedGroupId: groupId, _newGroupFriendIds } },
  });
  await press("Report User");
  // Compares loosely, since the name and the avatar passed along do not matter here.
  expect([openRoutes(), currentParams()]).toMatchObject([
    ["CORE", "REPORT_USER_ACTION_SHEET"],
    { feedbackType, aboutUserId: 2 },
  ]);
});

describe("an interest of somebody else", () => {
  const open = () =>
    openRoute("ADD_INTEREST_FROM_OTHER_PROFILE_POP_UP", { params: { interestId: 16 }, state });

  it("is added to the user's own", async () => {
    // The null has to be dropped and the new interest put at the end: [3, null] and 16 give [3,
    // 16].
    server.fields.userProfileEditableByUserId = { userId: 1, interestIds: [3, null] };
    await (await open()).press("Yes");
    expect(asked("UpdateInterests")[0]?.variables).toEqual({ userId: 1, interestIds: [3, 16] });
    expect(alerts()).toEqual([["SUCCESS", 'Added "Board Games" to your profile!']]);
  });

  it("is not saved while the user's own interests are unknown, because it would replace them", async () => {
    server.fields.userProfileEditableByUserId = refuse("NOT_NOW");
    await (await open()).press("Yes");
    // Gives pending work time to finish, so that the empty list below does not just mean "not sent
    // yet".
    await pass();
    expect(asked("UpdateInterests")).toEqual([]);
  });
});
