import { act, fireEvent, screen } from "@testing-library/react-native";
import { store } from "@/atoms/atomStore";
import { client } from "@/graphql/client";
import { closeEndRoomPopUp, openEndRoomPopUp } from "@/flows/core/roomLifecycle/endRoomPopUp";
import { startTestServer } from "@/graphql/testing/testServer";
import { alerts, pass } from "@/navigation/testing/openRoute";
import { pendingRoomLockStatusAtom, roomSocketConnectionStatusAtom } from "@/roomEngine/readModel/room";
import { goBack, navigationRef } from "@/routes/navigationService";
import { selectGame } from "./changeGame";
import { leaveRoom, openRoom, roomId, tellRoom } from "./testing/openRoom";

let server: ReturnType<typeof startTestServer>;
beforeEach(async () => {
  jest.useFakeTimers();
  server = startTestServer({
    currentUser: { id: 1 },
    gameById: { id: 4, title: "Ludo" },
    gameVersionByGameIdAndGameVersionId: { gameId: 4, gameVersionId: 2, landscape: false },
  });
  store.set(roomSocketConnectionStatusAtom, "CONNECTED");
  await client.clearStore();
});
afterEach(async () => {
  await leaveRoom();
});

const game = (gameStatus: string | null) => ({
  gameId: 4,
  gameVersion: 2,
  gameStatus,
  gameSessionId: 1,
  playerId: 1,
  landscape: false,
});
/** The closed panel counts as hidden, and tests do not run the animation that opens it. */
const hidden = { includeHiddenElements: true };
const findInPanel = (name: string) => screen.getByText(name, hidden);
const pressInPanel = async (name: string) => {
  fireEvent.press(findInPanel(name));
  await pass();
};
const currentRoute = () => navigationRef.getCurrentRoute()?.name;

test("a call rings with the one who added the user first, and is answered or declined", async () => {
  const { actions, press } = await openRoom({ rings: true });
  expect(screen.getByText("Yuki + Theo")).toBeTruthy();
  const nameless = { roomId, roommateId: 9, displayName: "", ringType: "NONE" } as const;
  await tellRoom({ type: "onRoommateAdded", ...nameless });
  expect(screen.getByText("Yuki + Theo + A friend")).toBeTruthy();
  await press("Answer");
  await press("Decline");
  expect(actions).toMatchObject([
    { type: "room/userAnsweredVoiceChat", entry: "VOICE_CHAT", uuid: "call-1" },
    {
      type: "room/endRoom",
      sessionEndedMsg: "USER_ENDED",
      source: "INCOMING_VOICE_CHAT_SCREEN_DECLINE_CALL",
    },
  ]);
});

test("the back button closes screens above the room, but never the room itself", async () => {
  const { press } = await openRoom();
  await press("Choose Game");
  expect(currentRoute()).toBe("ROOM_GAMES");
  for (let presses = 0; presses < 2; presses++) await act(async () => goBack());
  expect(currentRoute()).toBe("VOICE_CHAT");
});

test("every button for choosing a game opens the list of games", async () => {
  const { press } = await openRoom();
  await press("Waiting for you to choose a game");
  expect(currentRoute()).toBe("ROOM_GAMES");
  await act(async () => goBack());
  fireEvent.press(screen.getByText("Choose Game"));
  await pass();
  expect(currentRoute()).toBe("ROOM_GAMES");
});

test("the panel with the people closes when a game starts", async () => {
  const { press } = await openRoom();
  await press("People and settings");
  const pill = screen.getByRole("button", { name: "People and settings" });
  expect(pill).toBeExpanded();
  await tellRoom({ type: "onGameUpdated", roomId, gameInfo: game("PLAYING"), gameLastUpdatedByUserId: 7 });
  expect(pill).toBeCollapsed();
});

test("the microphone button shows whether the others can hear the user", async () => {
  const { press } = await openRoom();
  await press("Mute");
  expect(screen.getByRole("button", { name: "Unmute" })).toBeEnabled();
  await press("Unmute");
  expect(screen.getByRole("button", { name: "Mute" })).toBeEnabled();
});

describe("the lock", () => {
  const lockRequests = (sent: object[]) => sent.filter((message) => "lockStatus" in message);

  test("sends one request even if it is pressed again before the answer", async () => {
    const { sent } = await openRoom();
    await pressInPanel("Unlock Room?");
    // The button is disabled now, and a second press must change nothing.
    await pressInPanel("Unlock Room?");
    const lockStatus = "UNLOCKED_FRIENDS_GROUPMATES" as const;
    expect(lockRequests(sent())).toEqual([{ action: "UPDATE_ROOM_SETTINGS", lockStatus }]);
    expect(alerts()).toEqual([["SUCCESS", "You unlocked the room 🔓 Friends can join any time."]]);

    await tellRoom({ type: "onLockStatusChange", lockStatus, lockStatusUpdatedByUserId: 1 });
    store.set(pendingRoomLockStatusAtom, lockStatus);
    await pressInPanel("Unlock Room?");
    expect(lockRequests(sent())).toHaveLength(2);
  });

  test("shows no alert after the room has ended", async () => {
    const { sent } = await openRoom();
    await leaveRoom();
    await pressInPanel("Unlock Room?");
    expect([lockRequests(sent()), alerts(), store.get(pendingRoomLockStatusAtom)]).toEqual([
      [],
      [],
      "LOCKED",
    ]);
  });

  test("cannot be changed in a room with a stranger", async () => {
    await openRoom({ roomType: "MATCHING" });
    expect(findInPanel("Unlock Room?")).toBeDisabled();
  });
});

test.each([
  ["no game", undefined, {}, "Waiting for you to choose a game"],
  ["a game for which too few are here", game("WAITING"), {}, "Waiting for players..."],
  ["a game without a status", game(null), {}, "Waiting for players..."],
  ["a game that runs", game("PLAYING"), {}, "Loading Ludo..."],
  ["a game that runs, while the user leaves", game("PLAYING"), { isSelfEnding: true }, "Disconnecting…"],
])("a room with %s says so", async (_, gameInfo, room, text) => {
  await openRoom({ gameInfo, state: { room: { id: roomId, ...room } } });
  expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  ["CONNECTED", false, null],
  ["CONNECTED", true, "Joining..."],
  ["CONNECTING", false, "Joining..."],
  ["RECONNECTING", false, "Reconnecting…"],
  ["DISCONNECTED", false, "Connecting…"],
] as const)("a connection that is %s (starting: %s) is shown as %s", async (status, startingCall, text) => {
  store.set(roomSocketConnectionStatusAtom, status);
  await openRoom({ state: { friends: { startingCall } } });
  const shown = ["Joining...", "Reconnecting…", "Connecting…"].filter((each) => screen.queryByText(each));
  expect(shown).toEqual(text ? [text] : []);
});

test("a room that has ended closes without a message about its connection", async () => {
  await openRoom({ gameInfo: game("PLAYING") });
  await leaveRoom();
  act(() => store.set(roomSocketConnectionStatusAtom, "DISCONNECTED"));
  const shown = ["Disconnecting…", "Connecting…", "Waiting for you to choose a game"];
  expect(shown.filter((each) => screen.queryByText(each))).toEqual(["Disconnecting…"]);
});

test.each([
  ["CONNECTING", false],
  ["RECONNECTING", true],
] as const)(
  "while %s, the user can leave after 5 seconds, with a button to change the game: %s",
  async (status, hasGame) => {
    store.set(roomSocketConnectionStatusAtom, status);
    const { press } = await openRoom();
    expect(screen.getByRole("button", { name: "Leave" })).toBeDisabled();
    await pass(5000);
    await press("Leave");
    expect(currentRoute()).toBe("END_ROOM_POP_UP");
    expect(screen.queryByText("Change Game") !== null).toBe(hasGame);
    // The buttons stay where they are.
    act(() => store.set(roomSocketConnectionStatusAtom, "CONNECTED"));
    expect(screen.queryByText("Change Game") !== null).toBe(hasGame);
  },
);

test("a user who is joined by somebody at once is not asked whether to stay alone", async () => {
  await openRoom();
  await act(async () => {
    openEndRoomPopUp({ userTriggered: false });
    closeEndRoomPopUp({ onlyIfNotUserTriggered: true });
  });
  await pass();
  expect(currentRoute()).toBe("VOICE_CHAT");
});

test("opening the invitations is logged once, even if the list of friends loads later", async () => {
  server.fields.currentUserRoom = { id: roomId, users: { nodes: [] }, groups: { nodes: [] } };
  server.fields.currentUserFriends = { nodes: [{ status: "FRIEND" }] };
  const { press } = await openRoom({ state: { room: { id: roomId, shareLink: "https://rooms.test/key" } } });
  await press("Invite Friends");
  await pass(1000);
  expect(screen.getByText("Friends & Groups")).toBeTruthy();
  const openings = server.requests.filter(({ operationName }) => operationName === "TrackLinkShare");
  expect(openings).toMatchObject([{ variables: { action: "OPEN", source: "ROOM_INVITE_FRIENDS_TO_ROOM" } }]);
});

describe("choosing a game", () => {
  const pendingGame = { gameId: 9, title: "Ludo", previewImgUrl: null };
  const chosen = (sent: object[]) => sent.filter((message) => "gameId" in message);

  test("asks before it changes the game for everybody, and comes back to the room", async () => {
    const { press, sent } = await openRoom({ gameInfo: game("PLAYING") });
    await act(async () => navigationRef.navigate("ROOM_GAMES"));
    await act(async () => navigationRef.navigate("CONFIRM_CHANGE_GAME_POP_UP", { pendingGame }));
    expect(screen.getByText("This will change the game to Ludo for everyone in the room.")).toBeTruthy();
    await press("Change Game");
    expect([currentRoute(), chosen(sent())]).toEqual(["VOICE_CHAT", [{ action: "SELECT_GAME", gameId: 9 }]]);
  });

  test.each([
    ["MULTIPLAYER", [{ action: "SELECT_GAME", gameId: 4 }]],
    ["EXTERNAL", []],
  ])('"Restart" starts a game again only if it is played in the room: %s', async (type, messages) => {
    server.fields.gameById = { id: 4, title: "Ludo", type };
    const { press, sent } = await openRoom({ gameInfo: game("PLAYING") });
    await act(async () => navigationRef.navigate("CONFIRM_RESTART_GAME_POP_UP", {}));
    await press("Restart");
    expect([currentRoute(), chosen(sent())]).toEqual(["VOICE_CHAT", messages]);
  });

  test("does nothing after the user has left", async () => {
    const { sent } = await openRoom();
    await leaveRoom();
    act(() => selectGame(9));
    expect(chosen(sent())).toEqual([]);
  });

  test("by somebody else closes the choice of games for all others", async () => {
    const { press } = await openRoom();
    await press("Choose Game");
    await tellRoom({ type: "onGameUpdated", roomId, gameInfo: game("PLAYING"), gameLastUpdatedByUserId: 7 });
    await pass();
    expect(currentRoute()).toBe("VOICE_CHAT");
  });
});

test.each([
  [4, true],
  [3, false],
])(
  "a room for %s people offers a free place to a third roommate: %s",
  async (maxRoommateCount, isOffered) => {
    await openRoom({ state: { room: { maxRoommateCount } } });
    expect(screen.queryAllByText("Invite", hidden)).toHaveLength(isOffered ? 1 : 0);
  },
);
