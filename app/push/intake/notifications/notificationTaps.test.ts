/*
 * Checks which screens and requests follow a tap on a notification or on one of its buttons.
 * `start` builds a store with the two tap ducks and a small duck that edits the state, logged in
 * and ready unless a test changes that. Its `tap` sends push actions as the JSON text of a push
 * and returns the calls of `navigate`, followed by the requests that were started. The onboarded
 * atom and the in-room flag live outside the store, so they are set back before each test.
 */
import type { PrimitiveAtom } from "jotai/vanilla";
import { store as atoms } from "@/atoms/atomStore";
import { plainDuck } from "@/ducks/plainDuck";
import { runDucks } from "@/ducks/testing/runDucks";
import { loggedInAndOnboardedAtom } from "@/flows/login/signedInAtoms";
import { closeEndRoomPopUp } from "@/flows/core/roomLifecycle/endRoomPopUp";
import { redact } from "@/logging/redact";
import { cancelNotification, hideNotificationDrawer } from "@/platform/notifications";
import { request } from "@/requests/request";
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import { navigate, navigateTop } from "@/routes/navigationService";
import type { State } from "@/store/initialState";
import { handleNotificationActionTap } from "./handleNotificationActionTap";
import { handleNotificationTap } from "./handleNotificationTap";

jest.mock("@/platform/notifications");
jest.mock("@/routes/navigationService");
jest.mock("@/flows/core/roomLifecycle/endRoomPopUp");
// Jest moves this call above the imports, so the factory has to load jotai itself. A real,
// writable atom lets `setOnboarded` switch the value during a test.
jest.mock("@/flows/login/signedInAtoms", () => ({
  loggedInAndOnboardedAtom: require("jotai/vanilla").atom(true),
}));

const setOnboarded = (isOnboarded: boolean) =>
  atoms.set(loggedInAndOnboardedAtom as PrimitiveAtom<boolean>, isOnboarded);

/**
 * Lets a test change the state of a running store: the action carries the function that edits it.
 */
const change = plainDuck({
  actionRootName: "change" as never,
  reducer: (state, { edit }: { edit: (state: State) => void }) => edit(state),
});

const start = (edit: (state: State) => void = () => undefined) => {
  const app = runDucks([handleNotificationTap, handleNotificationActionTap, change], (state) => {
    state.appLoading.status = "READY";
    state.appUser.loginStatus = "LOGGED_IN";
    edit(state);
  });
  /** Returns the screens that the tap opened, and then its requests. */
  const tap = async (...actions: [name: string, payload?: object][]) => {
    const list = actions.map(([pushActionName, payload]) => ({ pushActionName, payload }));
    const notificationData = { pushId: "1", plio: JSON.stringify(list) };
    // Forgets what happened before, so that a second tap in the same app returns only its own
    // results.
    app.actions.length = 0;
    jest.mocked(navigate).mockClear();
    app.store.dispatch(request("notification/handleNotificationTap", { notificationData }));
    // Gives the sagas time to run. A tap that has to wait for something longer than this returns
    // an empty list.
    await new Promise((resolve) => setTimeout(resolve, 5));
    // Counts each request once, at its RUN, and leaves out the tap itself. What remains looks like
    // ["room/handleJoinRoom", { roomId: 7, source: "PUSH_ROOM_POKE" }].
    const requests = app.actions.flatMap(({ type, status, ...fields }) =>
      status === "RUN" && type !== "notification/handleNotificationTap" ? [[type, fields]] : [],
    );
    // Screens come first whatever the real order was, so these tests do not prove that a screen
    // opened before a request ran.
    return [...jest.mocked(navigate).mock.calls, ...requests];
  };
  return { ...app, tap };
};

beforeEach(() => {
  jest.clearAllMocks();
  setOnboarded(true);
  setIsInRoom(false);
});

const journey = (action: string) => [{ view: null, action: { type: "tapPushNotification", action } }];
const rooms = ["CORE", { screen: "ROOMS_TAB", params: {} }];

// After the name and the payload, each row lists the expected results in order. PUSH_ROOM_UPDATED
// has none, so its tap must open nothing. PUSH_PROMOTE_GAME appears twice, because without a
// `gameId` it leads to the games tab instead of a game.
test.each<[name: string, payload: object, ...way: unknown[]]>([
  [
    "PUSH_NEW_GROUP_MSG",
    { group: { id: 7 }, groupMsgOrder: 3, sender: { userId: 5 } },
    ["msgs/openMessaging", { selectedGroupId: 7, selectedGroupMsgOrder: 3, friendId: 5 }],
  ],
  [
    "PUSH_FRIEND_UPDATED",
    { groupId: 7, userId: 5 },
    ["msgs/openMessaging", { selectedGroupId: 7, friendId: 5 }],
  ],
  [
    "PUSH_GAME_COMMENT_LIKE",
    { gameId: 2 },
    ["GAME_DETAILS", { userJourney: journey("PUSH_GAME_COMMENT_LIKE"), gameId: 2 }],
    ["COMMENTS", { gameId: 2 }],
  ],
  [
    "PUSH_JOIN_ROOM",
    { friendId: 5 },
    ["room/handleJoinRoom", { friendId: 5, source: "PUSH_UNLOCKED_FRIENDS" }],
  ],
  ["PUSH_ROOM_POKE", { roomId: 7 }, rooms, ["room/handleJoinRoom", { roomId: 7, source: "PUSH_ROOM_POKE" }]],
  [
    "PUSH_ROOM_GROUPMATE_INVITE",
    { roomId: 7 },
    rooms,
    ["room/handleJoinRoom", { roomId: 7, source: "PUSH_ROOM_GROUPMATE_INVITE" }],
  ],
  [
    "PUSH_PROMOTE_GAME",
    { gameId: 2 },
    ["GAME_DETAILS", { userJourney: journey("PUSH_PROMOTE_GAME"), gameId: 2 }],
  ],
  ["PUSH_PROMOTE_GAME", {}, ["CORE", { screen: "GAMES_TAB", params: {} }]],
  ["PROMOTE_INVITE_3_FRIENDS_CHALLENGE", {}, ["CORE", { screen: "FRIENDS_TAB" }]],
  ["PUSH_QUEST_STATUS_UPDATE", {}, ["GEM_CENTER", {}]],
  ["PUSH_ROOM_UPDATED", {}],
])("a tap on %s %j opens the right screen", async (name, payload, ...way) => {
  // `toEqual` ignores fields that are undefined, so a row need not list an id that the payload
  // lacks.
  expect(await start().tap([name, payload])).toEqual(way);
});

test("a tap waits for the app's start, and is logged without what friends write", async () => {
  const app = start((state) => {
    state.appLoading.status = "LOADING";
  });
  const message = { group: { id: 7, shareLink: "https://secret" }, text: "secret" };
  // Nothing opens while the app is loading, but the tap is not lost: the change to READY below
  // starts the request without a second tap.
  expect(await app.tap(["PUSH_NEW_GROUP_MSG", message])).toEqual([]);
  const edit = (state: State) => {
    state.appLoading.status = "READY";
  };
  app.store.dispatch({ type: "change", edit });
  expect(app.steps()).toContain("msgs/openMessaging RUN");
  // The array must match in length too, so the tap is logged exactly once although it had to wait.
  expect(app.logs()).toMatchObject([{ msg: "Notification Tap", info: { pushId: "1" } }]);
  // The word is in both the text and the share link of the message, so this fails if either of
  // them stays in the record.
  expect(JSON.stringify(redact(app.logs()))).not.toContain("secret");
});

// Breaks one condition at a time and restores it before the next. The last tap meets them all and
// opens one screen, which shows that the empty results came from the conditions and not from the
// payload.
test("a tap opens nothing while the user is in a room, signs in or gets to know the app", async () => {
  const message: [string, object] = ["PUSH_QUEST_STATUS_UPDATE", {}];
  setIsInRoom(true);
  expect(await start().tap(message)).toEqual([]);
  setIsInRoom(false);
  setOnboarded(false);
  expect(await start().tap(message)).toEqual([]);
  setOnboarded(true);
  const signedOut = start((state) => {
    state.appUser.loginStatus = "LOGGED_OUT";
  });
  expect(await signedOut.tap(message)).toEqual([]);
  expect(await start().tap(message)).toHaveLength(1);
});

test("the buttons about a room work, and remove their notification", async () => {
  const app = start((state) => {
    state.room.type = "MATCHING";
  });
  const press = async (key: string, fields = {}) => {
    app.store.dispatch(request("notification/handleNotificationActionTap", { key, ...fields }));
    await new Promise((resolve) => setTimeout(resolve));
  };
  await press("NOTIFICATION_ACTION_INVITE_FRIENDS", { launchActivity: "default" });
  // In a room of type MATCHING, the invite button leads to this pop-up.
  expect(navigateTop).toHaveBeenCalledWith("ROOM", { screen: "INVITE_DISABLED_POP_UP", params: {} });
  expect(hideNotificationDrawer).toHaveBeenCalledTimes(1);
  await press("NOTIFICATION_ACTION_STAY_IN_ROOM");
  // Checks both halves of staying: the pop-up has closed once, and no request to end the room has
  // run so far.
  expect([jest.mocked(closeEndRoomPopUp).mock.calls.length, app.steps()]).toEqual([
    1,
    expect.not.arrayContaining(["room/endRoom RUN"]),
  ]);
  // The first press that names its notification, so only here can that notification be cancelled.
  await press("NOTIFICATION_ACTION_LEAVE_ROOM", { notificationId: "n" });
  expect(cancelNotification).toHaveBeenCalledWith("n");
  expect(app.actions).toContainEqual({
    type: "room/endRoom",
    status: "RUN",
    sessionEndedMsg: "USER_ENDED",
    source: "NOTIFICATION_ACTION_LEAVE_ROOM",
  });
});
