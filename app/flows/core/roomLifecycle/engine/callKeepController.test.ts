/*
 * Tests call notifications in both directions. Controller methods are called and the notification
 * they hand to displayNotification is inspected; in return, notification events are fed to
 * handleCallKeepNotificationMsg and their effects are read. Those effects show up as actions
 * dispatched to the fake store, as events for the mocked room, as navigation, or as calls to the
 * mocked Android modules. The mocked room, `info` and the default data of `hear` must all carry
 * the same call id, "call", for events to count as belonging to the current call.
 */
import { navigateTop } from "@/routes/navigationService";
import { AndroidCallKeep } from "@/platform/androidCallKeep";
import { getAppState } from "@/platform/appState";
import { getSystemVersion } from "@/platform/deviceFacts";
import {
  cancelNotification,
  cancelNotifications,
  createChannel,
  displayNotification,
  getDisplayedNotifications,
  stopForegroundService,
  type NotificationEvent,
} from "@/platform/notifications";
import { platform } from "@/platform/platform";
import { PlioUtils } from "@/platform/plioUtils";
import { initialState } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { sendUserRoomEvent } from "@/roomEngine/facade/userRoomEvents";
import { callKeepController as controller } from "./callKeepController";
import { callKeepMessages } from "@/roomEngine/callKeep/callKeepMessages";
import { handleCallKeepNotificationMsg } from "./handleCallKeepNotificationMsg";

jest.mock("@/routes/navigationService");
jest.mock("@/platform/androidCallKeep");
jest.mock("@/platform/appState");
jest.mock("@/platform/deviceFacts");
jest.mock("@/platform/notifications");
jest.mock("@/roomEngine/facade/userRoomEvents");
// Imitates a running room whose actor is active and matches every state that is asked for. Writing
// to the atom forwards the event to the mocked sendUserRoomEvent, where tests can check it. The
// factory requires its modules itself, because jest lifts the mock above the imports.
jest.mock("@/roomEngine/dependencies/userRoomActorAtom", () => {
  const { atom } = jest.requireActual("jotai/vanilla");
  const { sendUserRoomEvent: send } = jest.requireMock("@/roomEngine/facade/userRoomEvents");
  const callKeepActor = { getSnapshot: () => ({ context: { callKeepInfo: { callKeepUuid: "call" } } }) };
  const roomActor = { getSnapshot: () => ({ status: "active", matches: () => true }) };
  const userRoom = { context: { callKeepActor, roomActor } };
  return { userRoomActorAtom: atom(userRoom, (_get: never, _set: never, event: never) => send(event)) };
});

const info = { callKeepId: 1, callKeepUuid: "call" };
const startedAt = new Date(60_000);
let actions: PlainAction[];
/**
 * Leaves out log entries and each action's status, so that tests compare only the type and the
 * payload.
 */
const requests = () =>
  actions.filter(({ type }) => type !== "LOG_ANYTHING").map(({ status: _, ...rest }) => rest);
/**
 * The notification that was displayed last, or undefined if there was none since the mocks were
 * cleared.
 */
const shown = () => jest.mocked(displayNotification).mock.lastCall?.[0];

/**
 * Reports an event as the phone would. By default it is a button press on the current call's
 * notification; passing {} as data removes the call id.
 */
const hear = (event: Partial<NotificationEvent>, data: Record<string, string> = { callKeepUuid: "call" }) =>
  handleCallKeepNotificationMsg({
    type: "buttonPressed",
    notification: { channelId: "", data },
    ...event,
  });

beforeEach(() => {
  // This forgets recorded calls but keeps implementations that an earlier test has set, which is
  // why the ringtone is set back to null below.
  jest.clearAllMocks();
  actions = [];
  setLiveStore({
    dispatch: (action) => actions.push(action),
    getState: () => initialState,
    subscribe: () => () => {},
  });
  jest.mocked(AndroidCallKeep.getDefaultRingtoneUri).mockResolvedValue(null);
});
// The controller is one object shared by all tests, so a call that is still displayed would carry
// over into the next one. Returning the promise makes jest wait for the end.
afterEach(() => controller.stopCallKeepDisplay(info));

test("a call rings with the user's own ringtone over the whole screen", async () => {
  // Only the first display gets this ringtone. The second one, at the end of the test, finds null
  // again and falls back to the sound "default".
  jest.mocked(AndroidCallKeep.getDefaultRingtoneUri).mockResolvedValueOnce("content://ringtone");
  await controller.displayIncomingCall(info, "Mara");
  expect(jest.mocked(AndroidCallKeep.createRingChannel).mock.calls).toEqual([
    ["Plio.IncomingVoiceChat.v3", "Join my room 🤙", expect.arrayContaining([1000])],
  ]);
  expect(createChannel).not.toHaveBeenCalled();
  expect(shown()).toMatchObject({
    importance: "high",
    sound: "content://ringtone",
    isPublic: true,
    id: "PUSH_FOREGROUND:call",
    channelId: "Plio.IncomingVoiceChat.v3",
    title: "Mara",
    body: "Join my room 🤙",
    data: { callKeepUuid: "call" },
    foregroundService: ["phoneCall"],
    isIncomingCall: true,
    loopSound: true,
    smallIcon: "icon_plio",
    buttons: [
      { title: "Decline", key: "NOTIFICATION_ACTION_DECLINE_VOICE_CHAT", launchActivity: null },
      { title: "Answer", key: "NOTIFICATION_ACTION_ANSWER_VOICE_CHAT", launchActivity: "default" },
    ],
  });
  await controller.displayIncomingCall(info, "Mara");
  expect(shown()?.sound).toBe("default");
});

test("a call rings and stops ringing even if Android refuses the foreground service", async () => {
  // Only the first attempt is refused. The controller then tries again without a foreground
  // service, and that second notification is the one `shown` returns.
  jest.mocked(displayNotification).mockRejectedValueOnce(new Error("not allowed"));
  await controller.displayIncomingCall(info, "Mara");
  // The notification must end by itself, because the app may be suspended when the caller gives up.
  expect(shown()).toMatchObject({ title: "Mara", foregroundService: undefined, timeoutAfter: 60_000 });
  await controller.stopCallKeepDisplay(info);
  expect(cancelNotification).toHaveBeenCalledWith("PUSH_FOREGROUND:call");
  expect(stopForegroundService).not.toHaveBeenCalled();

  // This display is accepted, so there is now a foreground service to stop. Even if stopping it
  // fails, the notification has to be cancelled, and the error still reaches the caller.
  await controller.displayIncomingCall(info, "Mara");
  jest.mocked(cancelNotification).mockClear();
  jest.mocked(stopForegroundService).mockRejectedValueOnce(new Error("no service"));
  await expect(controller.stopCallKeepDisplay(info)).rejects.toThrow("no service");
  expect(cancelNotification).toHaveBeenCalledWith("PUSH_FOREGROUND:call");
});

test("notifications of a search or a call that an update of the app interrupted are removed", async () => {
  const ring = { id: "PUSH_FOREGROUND:old", channelId: "" };
  // Only the first of the two belongs to a call. The other one must stay, so its id may not appear
  // among the cancelled ones.
  jest.mocked(getDisplayedNotifications).mockResolvedValue([ring, { id: "PUSH_MSG", channelId: "" }]);
  await controller.initialize();
  expect(cancelNotifications).not.toHaveBeenCalled();
  // One answer for each of the two initialize calls that follow; the call above ran without them
  // and removed nothing.
  jest.spyOn(PlioUtils, "upsertIsNativeColdBoot").mockResolvedValueOnce(false).mockResolvedValueOnce(false);
  await controller.initialize();
  expect(cancelNotifications).toHaveBeenCalledWith(["PUSH_FOREGROUND:old"]);
  // This call had no foreground service.
  expect(stopForegroundService).not.toHaveBeenCalled();

  jest.mocked(getDisplayedNotifications).mockResolvedValue([{ ...ring, foregroundService: ["phoneCall"] }]);
  await controller.initialize();
  expect(stopForegroundService).toHaveBeenCalled();
});

test("when a room is about to end, a notification with sound asks the user, and a tap on it keeps the room", async () => {
  await controller.updateDisplayPromptRoomEnding(info, "Plio", startedAt);
  expect(shown()).toMatchObject({
    channelId: "Plio.VoiceChatEnding",
    body: "Room ending... Tap to stay!",
    importance: "high",
    pressId: "NOTIFICATION_ACTION_STAY_IN_ROOM",
    foregroundService: ["microphone", "phoneCall"],
    chronometerFrom: 60_000,
  });
  // A tap on the notification itself arrives as "pressed", a tap on its button as "buttonPressed".
  // Both take their id from what was displayed, and both must send the same event.
  hear({ type: "pressed", pressId: shown()?.pressId });
  hear({ pressId: shown()?.buttons?.[0]?.key });
  expect(jest.mocked(sendUserRoomEvent).mock.calls).toEqual([
    [{ type: "onDoStayAloneInRoom" }],
    [{ type: "onDoStayAloneInRoom" }],
  ]);
});

test("a search can be cancelled from its notification, also while it waits for the microphone", async () => {
  await controller.displayMatching(info, "Plio", startedAt);
  // Kept from the search's notification to show that the one waiting for the microphone offers the
  // identical button and no other.
  const [cancel] = shown()?.buttons ?? [];
  expect(cancel).toMatchObject({ title: "Cancel" });
  await controller.displayWaitingForMicrophone(info, "Plio", startedAt, "Tap!", "matching");
  expect(shown()).toMatchObject({ body: "Tap!", loopSound: true, buttons: [cancel] });
  hear({ pressId: cancel?.key });
  expect(requests()).toEqual([{ type: "quickMatch/cancel" }]);
});

const endRoom = { type: "room/endRoom", sessionEndedMsg: "USER_ENDED" };
test.each([
  ["ANSWER_VOICE_CHAT", { type: "room/userAnsweredVoiceChat", uuid: "call", entry: "CALLKEEP" }],
  ["DECLINE_VOICE_CHAT", { ...endRoom, source: "CALL_KEEP_ON_END" }],
  ["LEAVE_ROOM", { ...endRoom, source: "NOTIFICATION_ACTION_LEAVE_ROOM" }],
])("pressing %s asks the room's lifecycle", (key, request) => {
  // Without a call id in its data the press is ignored. The same press with the id then dispatches
  // exactly one request.
  hear({ pressId: `NOTIFICATION_ACTION_${key}` }, {});
  expect(requests()).toEqual([]);
  hear({ pressId: `NOTIFICATION_ACTION_${key}` });
  expect(requests()).toEqual([request]);
});

test("the invite button opens the invitations above the room", () => {
  hear({ pressId: "NOTIFICATION_ACTION_INVITE_FRIENDS" });
  expect(navigateTop).toHaveBeenCalledWith("ROOM", { screen: "INVITE_FRIENDS_TO_ROOM", params: {} });
});

test("the app shows above the lock screen while it rings, until the call is declined", async () => {
  jest.useFakeTimers();
  const lockScreen = jest.mocked(AndroidCallKeep.setActivityOnLockScreen);
  // Android may report a notification when its call is already over.
  hear({ type: "delivered" }, { callKeepUuid: "earlier call" });
  // The id differs from that of the current call, so even five seconds bring no attempt to show
  // the app.
  await jest.advanceTimersByTimeAsync(5000);
  expect(lockScreen).not.toHaveBeenCalled();

  await controller.displayIncomingCall(info, "Mara");
  // The attempts meet an error, then a false, then success, and end there. The second "delivered"
  // event starts no series of its own, hence exactly three calls.
  lockScreen.mockRejectedValueOnce(new Error("busy")).mockResolvedValueOnce(false).mockResolvedValue(true);
  hear({ type: "delivered" });
  hear({ type: "delivered" });
  await jest.advanceTimersByTimeAsync(5000);
  expect(lockScreen).toHaveBeenCalledTimes(3);

  // From here on no attempt succeeds, so only the decline can end the series. The total rises from
  // 3 to 5 before it, and the five seconds after it add nothing.
  lockScreen.mockResolvedValue(false);
  hear({ type: "delivered" });
  await jest.advanceTimersByTimeAsync(2000);
  // Failing to take the app off the lock screen must not prevent the foreground service from being
  // stopped, which the last line checks.
  jest.mocked(AndroidCallKeep.unsetActivityOnLockScreen).mockRejectedValueOnce(new Error("no activity"));
  hear({ pressId: "NOTIFICATION_ACTION_DECLINE_VOICE_CHAT" });
  await jest.advanceTimersByTimeAsync(5000);
  expect(lockScreen).toHaveBeenCalledTimes(5);
  expect(stopForegroundService).toHaveBeenCalledTimes(1);
});

test("a room that nobody wanted to keep ends, and the user is told", () => {
  // The order matters in the comparison below: the request to end the room is dispatched first,
  // the notice to the user second.
  controller.endRoomFromTimeout();
  expect(requests()).toEqual([
    { ...endRoom, source: "END_ROOM_SHEET_AUTO_TIME_OUT" },
    {
      type: "notification/displayLocalNotification",
      channelId: "voiceRoomUpdates",
      title: "Your room has ended",
      sound: "default",
      id: "PUSH_VOICE_ROOM_UPDATES",
    },
  ]);
});

test("newer phones open the microphone only for an app in front", () => {
  const answers = ["13.1", "14", "UpsideDownCake"].flatMap((version) =>
    (["background", "active"] as const).map((state) => {
      jest.mocked(getSystemVersion).mockReturnValue(version);
      jest.mocked(getAppState).mockReturnValue(state);
      return controller.canRequestMicrophone();
    }),
  );
  // The answers come in pairs, background before active. Version 13.1 allows both, 14 only the
  // active app, and a version that is a name instead of a number is treated like 14.
  expect(answers).toEqual([true, true, false, true, false, true]);
});

test("a phone that is no Android shows no such notifications", async () => {
  platform.OS = "ios";
  await controller.displayInFriendRoom(info, "Mara", startedAt);
  // The platform object is shared, so it is set back before the check; otherwise a failing check
  // would leave the later tests running as "ios".
  platform.OS = "android";
  expect(displayNotification).not.toHaveBeenCalled();
});

test("the call is named after the first roommate who is there, with the number of the others", () => {
  const [mara, theo, yuki] = ["Mara", "Theo", "Yuki"].map((displayName, i) => ({
    roommateId: i,
    displayName,
  }));
  const gone = { ...yuki!, connectionStatus: "PEER_ENDED" as const };
  const name = callKeepMessages.getCallKeepDisplayName;
  expect(name([])).toBe("Plio");
  expect(name([gone, mara!])).toBe("Mara");
  expect(name([mara!, theo!, yuki!])).toBe("Mara + 2 other");
  // The roommate whose connection has ended and the one with an empty name are not counted, which
  // leaves Theo as the one other.
  expect(name([gone, mara!, theo!, { roommateId: 9, displayName: "" }])).toBe("Mara + 1 other");
});
