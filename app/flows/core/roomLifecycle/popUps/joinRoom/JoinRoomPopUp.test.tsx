import { screen } from "@testing-library/react-native";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import type { JoinTarget } from "@/store/slices";
import { currentParams, openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";
import { useJoinableRoomQuery } from "./useJoinableRoomQuery";

jest.mock("@/roomEngine/readModel/userState", () => ({ useUserState: () => "LOBBY" }));

let server: ReturnType<typeof startTestServer>;
const ada = { id: 2, userProfileEditable: { userId: 2, displayName: "Ada", avatar: null } };
const stay = (id: number) => ({ id, userId: id, status: "IN_ROOM", user: { ...ada, id } });
const answerWith = (room: object, err: string | null = null) => {
  server.fields.currentUserJoinableRoom = {
    room: { id: 9, endedAt: null, isRoomFull: false, invitedBy: ada, groups: { nodes: [] }, ...room },
    err,
  };
};
const asked = (name: string) => server.requests.filter(({ operationName }) => operationName === name);

beforeEach(async () => {
  jest.useFakeTimers();
  server = startTestServer({ userUserFriends: { nodes: [] } });
  answerWith({ users: { nodes: [] } });
  await client.clearStore();
});

const open = (target: JoinTarget, micPermissionStatus: "AUTHORIZED" | "UNDETERMINED" = "AUTHORIZED") =>
  openRoute("JOIN_ROOM_POP_UP", {
    state: { room: { joinRoom: target }, appUser: { id: 1, micPermissionStatus } },
  });
const source = "FRIENDS_ROW";
const joining = (way: object) => ({
  type: "room/joinRoom",
  status: "RUN",
  source,
  userJourney: [{ view: "JoinRoomPopUp", state: { source }, action: { type: "tapJoinRoom" } }],
  ...way,
});

it.each([
  [{ linkKey: "k" }, { linkKey: "k" }],
  [{ friendId: 2 }, { friendId: 2 }],
  [{ roomId: 9 }, { roomId: 9 }],
])("joins with the details of the link or button that opened it: %j", async (target, way) => {
  const { actions, press } = await open({ ...target, source });
  await press("Join Room");
  expect([openRoutes(), actions]).toEqual([["CORE"], [joining(way)]]);
});

describe("while the microphone permission is undecided", () => {
  const ask = { type: "device/requestMicPermission", status: "RUN" };

  it.each(["AUTHORIZED", "DENIED"] as const)("asks for it, and joins once it is %s", async (answer) => {
    const { actions, press, change } = await open({ friendId: 2, source }, "UNDETERMINED");
    await press("Enable Mic and Join Room");
    await change({ appUser: { isRequestingMicPermission: true } });
    expect([openRoutes(), actions]).toEqual([["CORE", "JOIN_ROOM_POP_UP"], [ask]]);
    await change({ appUser: { isRequestingMicPermission: false, micPermissionStatus: answer } });
    expect([openRoutes(), actions]).toEqual([["CORE"], [ask, joining({ friendId: 2 })]]);
  });

  it("stays open when the user did not answer the question", async () => {
    const { actions, press, change } = await open({ friendId: 2, source }, "UNDETERMINED");
    await press("Enable Mic and Join Room");
    await change({ appUser: { isRequestingMicPermission: true } });
    await change({ appUser: { isRequestingMicPermission: false } });
    // The user gives the permission later, in the phone's settings.
    await change({ appUser: { micPermissionStatus: "AUTHORIZED" } });
    expect([openRoutes(), actions]).toEqual([["CORE", "JOIN_ROOM_POP_UP"], [ask]]);
  });
});

it("reloads the room when somebody has come or left", async () => {
  await open({ linkKey: "k", source });
  const countAfterNews = async () => {
    useJoinableRoomQuery.refetch({ linkKey: "k" });
    await pass();
    return asked("JoinableRoom").length;
  };
  expect(asked("JoinableRoom").length).toBe(1);
  answerWith({ users: { nodes: [stay(2)] } });
  expect([await countAfterNews(), await countAfterNews()]).toEqual([3, 4]);
});

it("stays with its refusal for as long as there is no connection", async () => {
  server.answer = () => Promise.reject(new TypeError("no line"));
  await open({ linkKey: "k", source });
  await pass(60_000);
  expect([asked("JoinableRoom").length, screen.queryByText("Can't Join Room")]).toEqual([
    1,
    expect.anything(),
  ]);
});

describe("when the room is full", () => {
  const full = "[halvo][USER_JOINABLE_ROOM_ROOM_FULL]";
  const setFriendship = (status: string) => {
    server.fields.userUserFriends = {
      nodes: [{ id: 20, aboutUserId: 2, status, groupId: 4, requestGroup: null, userProfileEditable: {} }],
    };
  };
  beforeEach(() => answerWith({ users: { nodes: [] } }, full));

  it("leads to the conversation with an inviter who is a friend", async () => {
    setFriendship("FRIEND");
    const { actions, press } = await open({ linkKey: "k", source });
    await press("Message Ada");
    expect(actions).toEqual([{ type: "msgs/openMessaging", status: "RUN", selectedGroupId: 4, friendId: 2 }]);
  });

  it.each([
    [null, 1],
    ["REQUEST_INITIATOR", 0],
  ])("leads to any other inviter; with status %s it sends %i requests", async (status, count) => {
    if (status) setFriendship(status);
    server.fields.currentUserIsUserFriend = false;
    const { press } = await open({ linkKey: "k", source });
    await press("Add Ada");
    expect(openRoutes().slice(0, 2)).toEqual(["CORE", "PUBLIC_PROFILE"]);
    expect(asked("createFriendRequest").length).toBe(count);
    if (count) expect(currentParams()).toEqual({ userId: 2 });
  });
});
