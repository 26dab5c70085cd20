/*
 * Renders the friends tab in a real tab navigator, with the shared Apollo client talking to a fake
 * server. Each test sets the server's fields, calls `open`, and moves fake time forward so that
 * requests, timers and polls can finish. Later changes to the fields reach the screen through a
 * retry, a refetch or a poll, which is what several of these tests are about.
 */
import "react-native-gesture-handler/jestSetup";
import { ApolloProvider } from "@apollo/client/react";
import { NavigationContainer } from "@react-navigation/native";
import { act, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { createStore } from "redux";
import { client } from "@/graphql/client";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { startTestServer } from "@/graphql/testing/testServer";
import { CoreTab } from "@/routes/coreTab";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { FriendsTab } from "./FriendsTab";

/**
 * Advancing the timers inside `act` lets React apply the state updates they cause before the next
 * expectation. The async variant also lets promises settle between timers.
 */
const pass = (ms = 500) => act(() => jest.advanceTimersByTimeAsync(ms));
const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

/**
 * Builds a friendship as the server returns it. `fields` is spread last, so a test can override
 * any default, such as the offline status.
 */
const friend = (id: number, displayName: string, fields: object = {}) => ({
  id,
  aboutUserId: id,
  status: "FRIEND",
  onlineStatus: "OFFLINE",
  groupId: null,
  group: null,
  joinableRoom: null,
  requestGroup: null,
  isNewFriend: false,
  userProfileEditable: { userId: id, displayName, avatar: [1] },
  ...fields,
});

let server: ReturnType<typeof startTestServer>;
const setFriends = (...nodes: object[]) => {
  server.fields.currentUserFriends = { nodes };
};

beforeEach(async () => {
  jest.useFakeTimers();
  server = startTestServer({
    currentUserGroups: { nodes: [] },
    currentUserFriendSuggestions: { nodes: [] },
    currentUserRecentlyActiveUserFriends: { nodes: [] },
  });
  // The client is shared between tests, so friends cached by one test would otherwise show up in
  // the next.
  await client.clearStore();
});

const open = async () => {
  // The reducer returns the same state whatever is dispatched, so these values hold for the whole
  // test. With `micPromptShown` set, the list does not navigate to the microphone pop-up.
  const store = createStore(() => ({
    ...initialState,
    appUser: { ...initialState.appUser, id: 1, loginStatus: "LOGGED_IN" as const },
    appLoading: { ...initialState.appLoading, status: "READY" as const },
    permissions: { ...initialState.permissions, micPromptShown: true },
  }));
  setLiveStore(store);
  render(
    <Provider store={store}>
      <ApolloProvider client={client}>
        <SafeAreaProvider initialMetrics={metrics}>
          <NavigationContainer>
            <CoreTab.Navigator id="CORE_TABS">{FriendsTab(CoreTab, false)}</CoreTab.Navigator>
          </NavigationContainer>
        </SafeAreaProvider>
      </ApolloProvider>
    </Provider>,
  );
  await pass();
};

it("does not say that the user has no friends before the first answer", async () => {
  // A network error leaves the list without data, which must not look like an empty list. Once the
  // server answers with no friends, the banner may appear.
  server.answer = () => Response.error();
  await open();
  expect(screen.queryByText("Invite some friends!")).toBeNull();
  server.answer = null;
  setFriends();
  await pass(4000);
  expect(screen.getByText("Invite some friends!")).toBeTruthy();
});

// Bo has a joinable room too, but an open request shows "Accept?" in place of "Join", so both
// "Join" buttons belong to Cy. Di is inactive and hidden behind the closed section, and Ed is
// unacknowledged. The expected 41 is the group's 40 unseen messages plus one.
it("has its header and counts the news, without friendships that the user has not acknowledged yet", async () => {
  setFriends(
    friend(2, "Bo", { status: "REQUEST_RECEIVER", joinableRoom: { id: 9, endedAt: null } }),
    friend(3, "Cy", { joinableRoom: { id: 9, endedAt: null } }),
    friend(4, "Di", { onlineStatus: "INACTIVE", isNewFriend: true }),
    friend(5, "Ed", { status: "UNACKNOWLEDGED" }),
  );
  const group = { id: 8, type: "USER_CREATED", unseenMsgsCount: 40, groupMsgs: { nodes: [] } };
  server.fields.currentUserGroups = { nodes: [group] };
  await open();
  expect(screen.getByRole("button", { name: "Add Friend" })).toBeTruthy();
  expect(screen.getByText("Accept?")).toBeTruthy();
  // One is the badge, the other the action of its row.
  expect(screen.getAllByRole("button", { name: "Join" })).toHaveLength(2);
  expect([screen.queryByText("Di"), screen.queryByText("Ed")]).toEqual([null, null]);
  expect(screen.getAllByText("41")).not.toHaveLength(0);
});

it("does not offer to add somebody who has become a friend meanwhile", async () => {
  setFriends(friend(2, "Bo"));
  const aboutUser = { id: 3, userProfileEditable: { userId: 3, displayName: "Cy", avatar: [1] } };
  server.fields.currentUserFriendSuggestions = { nodes: [{ id: 7, topReason: "ROOM", aboutUser }] };
  server.fields.userUserFriendByUserIdAndAboutUserId = null;
  await open();
  // The header has an "Add Friend" button as well, so the last match is taken to reach the one in
  // the suggestion.
  const offer = () => screen.getAllByRole("button", { name: /^(Add Friend|Friends)$/ }).at(-1);
  expect(offer()).toHaveTextContent("Add Friend");
  // The suggestion for Cy stays in the server's reply. Its button has to change because Cy is now
  // among the refetched friends.
  setFriends(friend(2, "Bo"), friend(3, "Cy"));
  useFriendsAndGroupsQuery.refetch({});
  await pass();
  expect(offer()).toHaveTextContent("Friends");
  expect(offer()).toBeDisabled();
});

it("shows a friend who comes online within seconds", async () => {
  setFriends(friend(2, "Bo"));
  server.fields.currentUserSystemTime = "2030-01-01T00:00:00.000Z";
  await open();
  expect(screen.getAllByText("Bo")).toHaveLength(1);
  // Five seconds later than the time of the first answer, so the polled status is newer than the
  // one the list already holds.
  const systemTime = "2030-01-01T00:00:05.000Z";
  server.fields.currentUserRecentlyActiveUserFriends = {
    nodes: [friend(2, "Bo", { onlineStatus: "LOBBY", systemTime })],
  };
  await pass(3000);
  // One in the stories row, one in the list.
  expect(screen.getAllByText("Bo")).toHaveLength(2);
});
