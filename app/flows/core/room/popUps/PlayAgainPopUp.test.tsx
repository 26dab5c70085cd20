import { act, screen } from "@testing-library/react-native";
import { client } from "@/graphql/client";
import { FriendsAndGroupsDocument } from "@/graphql/documents.generated";
import { startTestServer } from "@/graphql/testing/testServer";
import { openRoute, pass } from "@/navigation/testing/openRoute";

beforeEach(() => jest.useFakeTimers());

const ME = 1;
const names: Record<number, string> = { 1: "Me", 2: "Ann", 3: "Ben", 4: "Cat", 5: "Dan" };
const user = (id: number) => ({ id, userProfileEditable: { userId: id, displayName: names[id] } });
const stay = (id: number, status: string) => ({ id: 10 * id, userId: id, status, user: user(id) });
const friend = (id: number) => ({
  id: 100 * id,
  aboutUserId: id,
  status: "FRIEND",
  group: null,
  joinableRoom: null,
  userProfileEditable: { userId: id, displayName: names[id] },
});

it("selects the friends who were there, keeps the user's changes, and invites those who are selected", async () => {
  const server = startTestServer({
    currentUserRoomDetails: {
      id: 9,
      users: {
        nodes: [
          stay(4, "INVITED"),
          stay(ME, "GONE_LEFT"),
          stay(2, "GONE_LEFT"),
          stay(3, "GONE_LEFT"),
          stay(5, "GONE_LEFT"),
        ],
      },
      groups: { nodes: [] },
    },
    currentUserFriends: { nodes: [2, 3, 4].map(friend) },
    currentUserGroups: { nodes: [] },
  });
  await client.clearStore();
  const { press, actions } = await openRoute("PLAY_AGAIN_POP_UP", {
    params: { roomId: 9 },
    state: { appUser: { id: ME } },
  });
  await pass();
  const rows = () =>
    screen
      .getAllByRole("checkbox")
      .map(({ props }) => [props.accessibilityLabel, props.accessibilityState.checked]);
  expect(rows()).toEqual([
    ["Ann", true],
    ["Ben", true],
    ["Cat", false],
  ]);
  expect(screen.getByText(/^Dan is not your friend\./)).toBeTruthy();

  await act(async () => screen.getByRole("checkbox", { name: "Ann" }).props.onClick());
  // News about a friend reload the list, with the same people in it.
  server.fields.currentUserFriends = {
    nodes: [2, 3, 4].map((id) => ({ ...friend(id), onlineStatus: "ROOM" })),
  };
  await act(async () => void client.query({ query: FriendsAndGroupsDocument, fetchPolicy: "network-only" }));
  await pass();
  expect(rows()[0]).toEqual(["Ann", false]);

  await press("Start Room");
  expect(actions).toMatchObject([
    { type: "room/createRoomAndInvite", source: "PLAY_AGAIN_SHEET", inviteUserIds: [3] },
  ]);
});
