/*
 * Opens the profile route against a test server and checks which friend button appears, where it
 * leads and what happens without a connection. Each test sets the server's fields before it opens
 * the screen, then reads the buttons, the open routes or the alerts.
 */
import { screen } from "@testing-library/react-native";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { alerts, currentParams, openRoute, openRoutes } from "@/navigation/testing/openRoute";

let server: ReturnType<typeof startTestServer>;
const none = { nodes: [] };
/**
 * A null status makes the whole field null, which stands for two users without any friendship
 * record.
 */
const setStatus = (status: string | null) => {
  server.fields.userUserFriendByUserIdAndAboutUserId = status && { id: 5, userId: 1, aboutUserId: 2, status };
};
beforeEach(async () => {
  jest.useFakeTimers();
  server = startTestServer({
    userById: { id: 2, userDev: null, gamesMostPlayed: none, gamesRecent: none, gamesDeveloped: none },
    userProfileEditableByUserId: { userId: 2, displayName: "Bo", avatar: [7, null], interestIds: [null, 16] },
    userUserFriends: none,
  });
  // The client is shared by all tests, so answers cached by one would otherwise reach the next.
  await client.clearStore();
});

/**
 * By default user 1 looks at user 2. With `userId` 2 the profile is the user's own.
 */
const open = ({ userId = 1, allowFriendRequest = true } = {}) =>
  openRoute("PUBLIC_PROFILE", {
    params: {
      aboutUserId: 2,
      requestSource: "REQUEST_GROUP",
      groupId: 4,
      popToTopAfterReportOrRemove: true,
      allowFriendRequest,
    },
    state: { appUser: { id: userId } },
  });
const button = (name: string) => screen.queryByRole("button", { name });

it.each([
  [null, "Add Friend", ["CORE", "PUBLIC_PROFILE", "FRIEND_REQUEST"]],
  ["REMOVED", "Add Friend", ["CORE", "PUBLIC_PROFILE", "FRIEND_REQUEST"]],
  ["REQUEST_RECEIVER", "Accept Request", ["CORE", "PUBLIC_PROFILE"]],
  ["FRIEND", "Friends", ["CORE", "PUBLIC_PROFILE", "CURRENT_FRIEND_ACTIONS_POP_UP"]],
])("has the right button for the status %s: %s", async (status, label, routes) => {
  setStatus(status);
  server.fields.currentUserIsUserFriend = false;
  await (await open()).press(label);
  expect(openRoutes()).toEqual(routes);
  // The screen's `popToTopAfterReportOrRemove` arrives under the shorter name
  // `popToTopAfterRemove`.
  if (status === "FRIEND")
    expect(currentParams()).toMatchObject({ friendId: 2, groupId: 4, popToTopAfterRemove: true });
});

it.each([
  ["REQUEST_RECEIVER", "Accept Request", "Unable to accept friend request! Try again."],
  [null, "Add Friend", "Adding friend failed. Please try again!"],
])(
  "without a connection, shows an alert when the user presses the button for the status %s",
  async (status, label, text) => {
    setStatus(status);
    const { press } = await open();
    // Cut off only after the screen is open, so that the profile loads and just the press fails.
    server.answer = () => Response.error();
    await press(label);
    expect(alerts()).toEqual([["ERR", text]]);
  },
);

it("has no friend button on the user's own profile, nor where requests are not allowed", async () => {
  setStatus(null);
  await open({ userId: 2 });
  // Finding "About Me" proves that the profile was drawn; a loading view would have no button
  // either.
  expect([screen.queryByText("About Me") !== null, button("Add Friend")]).toEqual([true, null]);
  screen.unmount();
  await open({ allowFriendRequest: false });
  expect(button("Add Friend")).toBeNull();
});
