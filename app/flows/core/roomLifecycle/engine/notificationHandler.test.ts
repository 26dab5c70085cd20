import { alertsAtom } from "@/alerts/alertsAtom";
import { remoteFlagsAtom } from "@/config/flags/dynamicFlags";
import { navigate } from "@/routes/navigationService";
import { getAppState } from "@/platform/appState";
import { store } from "@/atoms/atomStore";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import * as olderSounds from "@/roomEngine/audio/olderRoomSounds";
import * as sounds from "@/roomEngine/audio/soundService";
import { pendingRoomLockStatusAtom } from "@/roomEngine/readModel/room";
import { notificationHandler as handler } from "./notificationHandler";

jest.mock("@/routes/navigationService");
jest.mock("@/platform/appState");
jest.mock("@/roomEngine/audio/olderRoomSounds");
jest.mock("@/roomEngine/audio/soundService");
jest.mock("@/roomEngine/facade/userRoomEvents", () => ({ getUserRoomSnapshot: () => ({ context: {} }) }));

const avatar = [3, 4];
const theo = { roommateId: 102, displayName: "Theo", avatar };
let actions: PlainAction[];
const alerts = () => store.get(alertsAtom).map(({ payload }) => payload);

beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(getAppState).mockReturnValue("active");
  store.set(alertsAtom, []);
  actions = [];
  setLiveStore({
    dispatch: (action) => actions.push(action),
    getState: () => initialState,
    subscribe: () => () => {},
  });
});

const played = () =>
  [sounds, olderSounds].flatMap((player) =>
    Object.entries(player).flatMap(([name, play]) =>
      jest.isMockFunction(play) ? play.mock.calls.map((args) => [name, ...args].join(" ")) : [],
    ),
  );

test.each([
  ["notifyRoommateConnecting", [102, "Theo"], "playSound joinedCall", "playRoommateJoinSound"],
  ["notifyRoommateLeft", [102, "Theo"], "playSound leftCall", "playRoommateLeaveSound"],
  ["notifyRoommateReconnecting", [102], "playSound reconnecting", "playRoommateReconnectingSound"],
  ["notifyRoommateConnected", [102], "stopSoundLoop reconnecting", "stopReconnectingSound"],
  ["handleRoomSocketDisconnected", [true], "startSoundLoop reconnecting", "startReconnectingSound"],
  ["handleRoomSocketDisconnected", [false]],
  ["handleRoommateLeft", ["FRIEND", true]],
  ["handleRoommateLeft", ["FRIEND", false], "stopSoundLoop reconnecting", "stopReconnectingSound"],
  ["handleRoomEnded", [1], "stopSoundLoop reconnecting", "stopReconnectingSound"],
  ["handleUnexpectedRoomEnded", [1], "stopSoundLoop reconnecting", "stopReconnectingSound"],
] as const)("%s(%j) plays its sound with the player that the flag selects", (name, args, ...heard) => {
  const notify = handler[name] as (...args: unknown[]) => void;
  notify(...args);
  store.set(remoteFlagsAtom, { newSounds: false });
  notify(...args);
  store.set(remoteFlagsAtom, {});
  expect(played()).toEqual(heard);
});

test("a roommate without a name is called a friend", () => {
  const nameless = undefined as unknown as string;
  handler.notifyRoommateLeft(102, nameless, avatar);
  handler.notifyRoommateConnecting(102, "", avatar);
  expect(alerts().map(({ body }) => body)).toEqual(["A friend left the room", "A friend is joining"]);
});

test("news of a roommate is an alert in the app and a notice outside it", () => {
  handler.notifyRoommateConnecting(102, "Theo", avatar);
  handler.notifyRoommateReconnecting(102, "Theo", avatar);
  handler.notifyRoommateLeft(102, "Theo", avatar);
  expect(alerts()).toEqual([
    { body: "Theo is joining", mode: "DEFAULT", avatar },
    { body: "Theo is reconnecting 🔄", mode: "ERR", avatar },
    { body: "Theo left the room", mode: "DEFAULT", avatar },
  ]);
  expect(actions).toEqual([]);

  jest.mocked(getAppState).mockReturnValue("background");
  handler.notifyRoommateLeft(102, "Theo", avatar);
  expect(alerts()).toHaveLength(3);
  expect(actions).toEqual([
    {
      type: "notification/displayLocalNotification",
      status: "RUN",
      channelId: "voiceRoomUpdates",
      title: "Theo left the room",
      sound: "default",
      id: "PUSH_VOICE_ROOM_UPDATES",
      backgroundOnly: true,
    },
  ]);
});

test("changes of roommates, links and game become requests to the room's ducks", () => {
  handler.notifyRoommateConnected(102, 5, "Theo", true, avatar);
  handler.notifyRoommateOfferSent(102, 5);
  handler.requestNewConnection(102, 5);
  handler.handleRoommateJoined("FRIEND");
  // Must cause no request, which would remove the notification about who has left.
  handler.handleRoommateLeft("FRIEND", true);
  handler.handleRoommateLeftBeforeAccept("FRIEND", false);
  handler.handleGameChanged({ gameId: 8, gameLastUpdatedByUserId: 102, changedByRoommate: theo });
  const link = { roommateId: 102, connectionId: 5 };
  expect(actions.map(({ status, ...rest }) => (expect(status).toBe("RUN"), rest))).toEqual([
    { type: "room/peerConnectionConnected", ...link, displayName: "Theo", isReconnecting: true },
    {
      type: "CREATE_ROOM_CONNECTION_USER_EVENT",
      name: "WENDLE_MAKE_OUTGOING_CALL",
      msg: "SUCCESS",
      connectionId: 5,
      clientOccurredAt: expect.any(Date),
      info: { appState: "background", roommateId: 102 },
    },
    { type: "room/peerConnectionDisconnected", ...link, eventType: "FAILED" },
    { type: "room/handleAloneInRoom", hasRoommates: true },
    { type: "room/handleAloneInRoom", hasRoommates: false },
    { type: "room/gameChanged", gameId: 8, gameLastUpdatedByUserId: 102 },
  ]);
});

test("an alert names the roommate who locks the room or restarts the game, but never the user", () => {
  handler.handleLockStatusChange(1, "UNLOCKED_FRIENDS_GROUPMATES", theo);
  handler.handleLockStatusChange(1, "LOCKED", theo);
  handler.handleLockStatusChange(1, "UNLOCKED_FRIENDS_GROUPMATES");
  expect(store.get(pendingRoomLockStatusAtom)).toBe("UNLOCKED_FRIENDS_GROUPMATES");
  for (const restartedByRoommate of [theo, undefined])
    for (const isNewGameVersion of [true, false])
      handler.handleGameRestarted({ isNewGameVersion, restartedByRoommate });
  const mode = "SUCCESS";
  expect(alerts()).toEqual([
    { body: "Theo unlocked the room 🔓 Friends can join any time.", mode, avatar },
    { body: "Theo locked the room 🔐 Only invited friends can join.", mode, avatar },
    { body: "Theo updated the game to latest version!", mode, avatar },
    { body: "Theo restarted the game.", mode, avatar },
    { body: "Game was updated to latest version!", mode },
  ]);
});

test("after a match, the user is asked for feedback about the teammate once the room's screen is closed", async () => {
  let state: State = { ...initialState, navigation: [{ name: "ROOM" }] };
  let tell = () => {};
  setLiveStore({
    dispatch: () => undefined,
    getState: () => state,
    subscribe: (listener) => {
      tell = listener;
      return () => {};
    },
  });
  const about = { roomId: 1, userId: 102, displayName: "Theo", avatar };
  handler.handleFeedbackNeeded({ ...about, roomEndedAt: new Date(0) });
  await new Promise(setImmediate);
  expect(navigate).not.toHaveBeenCalled();

  state = initialState;
  tell();
  await new Promise(setImmediate);
  expect(navigate).toHaveBeenCalledWith("BASIC_FEEDBACK", {
    feedbackInfo: { ...about, roomEndedAt: "1970-01-01T00:00:00.000Z" },
  });
});
