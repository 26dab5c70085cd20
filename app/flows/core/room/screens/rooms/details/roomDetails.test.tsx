/*
 * Opens a room's details against a test server, adds the one listed person as a friend through the
 * row's accessibility action, and checks that "Request Sent" appears only after that.
 */
import { fireEvent, screen } from "@testing-library/react-native";
import { startTestServer } from "@/graphql/testing/testServer";
import { openRoute, pass } from "@/navigation/testing/openRoute";

beforeEach(() => jest.useFakeTimers());

test("a person who got a friend request is marked", async () => {
  const ben = { id: 2, userProfileEditable: { userId: 2, displayName: "Ben", avatar: [] } };
  // In the friendship record, userId 1 is the signed-in appUser below and aboutUserId 2 is Ben, so
  // it describes the user's own request to him.
  startTestServer({
    currentUserRoomDetails: {
      id: 5,
      users: { nodes: [{ id: 51, userId: 2, status: "GONE_LEFT", duration: 60, user: ben }] },
      groups: { nodes: [] },
    },
    currentUserFriends: { nodes: [] },
    currentUserIsUserFriend: false,
    userUserFriendByUserIdAndAboutUserId: { id: 77, userId: 1, aboutUserId: 2, status: "REQUEST_INITIATOR" },
  });
  await openRoute("ROOM_HISTORY_DETAILS", { params: { roomId: 5 }, state: { appUser: { id: 1 } } });
  expect(screen.queryByText("Request Sent")).toBeNull();
  // The row itself can be pressed, so a phone's screen reader only finds the button inside as an action of the row.
  const [row] = screen.getAllByRole("button", { name: "Ben" });
  fireEvent(row!, "accessibilityAction", { nativeEvent: { actionName: "Add Friend" } });
  await pass(1000);
  expect(screen.getByText("Request Sent")).toBeTruthy();
});
