/*
 * Checks where notification presses and pushes go once the listeners of the open app and of the
 * background are registered. The platform modules are mocked, so the tests take the registered
 * callbacks from the mocks and call them by hand. What the callbacks dispatch lands in `actions`,
 * which is empty at the start of each test, while calls go to the mocked `handleCall`. The tests
 * of pushes use fake timers, since a background push ends only after a report, the end of a room
 * or a time limit.
 */
import { handleCallKeepNotificationMsg } from "@/flows/core/roomLifecycle/engine/handleCallKeepNotificationMsg";
import { logToCrashReport } from "@/platform/crashReporting";
import {
  onForegroundNotificationEvent,
  setBackgroundNotificationHandler,
  type NotificationEvent,
} from "@/platform/notifications";
import { platform } from "@/platform/platform";
import { onPushMessage, onPushTokenRefresh, setBackgroundPushHandler } from "@/platform/pushMessaging";
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import { initialState } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { backgroundPushNotifications } from "./backgroundPushNotifications";
import { reportPushEnd } from "./pushEnds";
import { setPushListeners } from "./setPushListeners";

jest.mock("@/platform/notifications");
jest.mock("@/platform/crashReporting");
jest.mock("@/platform/pushMessaging", () => ({
  onPushMessage: jest.fn(),
  onPushTokenRefresh: jest.fn(),
  setBackgroundPushHandler: jest.fn(async () => undefined),
}));
jest.mock("@/flows/core/roomLifecycle/engine/handleCallKeepNotificationMsg");

const handleCall = jest.mocked(handleCallKeepNotificationMsg);
const press = (
  type: NotificationEvent["type"],
  data?: Record<string, string>,
  pressId = "default",
): NotificationEvent => ({ type, notification: { id: "n", channelId: "", data }, pressId });
const call = press("buttonPressed", { callKeepUuid: "call" }, "NOTIFICATION_ACTION_ANSWER_VOICE_CHAT");

let actions: PlainAction[];
beforeEach(() => {
  // Forgets the recorded calls but keeps the implementations, so `mock.lastCall` belongs to the
  // running test.
  jest.clearAllMocks();
  platform.OS = "android";
  actions = [];
  setLiveStore({
    // Actions are only recorded and no saga runs, which is why the tests call `reportPushEnd`
    // themselves.
    dispatch: (action) => actions.push(action),
    getState: () => initialState,
    subscribe: () => () => {},
  });
});
afterAll(() => {
  platform.OS = "android";
});

describe("what happens to a notification", () => {
  // Registers both kinds of listener and returns their callbacks in a fixed order: the open app
  // first, the background second.
  const hearEverywhere = async () => {
    setPushListeners();
    await backgroundPushNotifications();
    return [
      jest.mocked(onForegroundNotificationEvent).mock.lastCall![0],
      jest.mocked(setBackgroundNotificationHandler).mock.lastCall![0],
    ];
  };

  test("goes to the room engine if it shows a call on Android, and otherwise to the ducks", async () => {
    const events = [
      call,
      press("pressed", { pushId: "1" }),
      press("pressed"),
      press("buttonPressed", undefined, "NOTIFICATION_ACTION_LEAVE_ROOM"),
      press("buttonPressed", undefined, ""),
      press("dismissed", { pushId: "1" }),
    ];
    // Both callbacks must give the same two actions. Of the six events, the call goes to the room
    // engine, and the press without data, the button with an empty id and the dismissal dispatch
    // nothing.
    for (const hear of await hearEverywhere()) {
      actions = [];
      for (const event of events) void hear(event);
      expect(actions).toMatchObject([
        { type: "notification/handleNotificationTap", notificationData: { pushId: "1" } },
        {
          type: "notification/handleNotificationActionTap",
          key: "NOTIFICATION_ACTION_LEAVE_ROOM",
          notificationId: "n",
        },
      ]);
    }
    // One call from each callback: `handleCall` is not cleared inside the loop, so they add up.
    expect(handleCall.mock.calls).toEqual([[call], [call]]);
    platform.OS = "ios";
    const [hear] = await hearEverywhere();
    void hear!(call);
    // Still two, because on iOS the same press becomes a tap on an action.
    expect(handleCall).toHaveBeenCalledTimes(2);
    expect(actions.at(-1)).toMatchObject({ type: "notification/handleNotificationActionTap" });
  });

  test("is logged when handling it fails in the background", async () => {
    const err = new Error("no engine");
    const register = jest.mocked(setBackgroundNotificationHandler);
    await backgroundPushNotifications();
    handleCall.mockImplementationOnce(() => {
      throw err;
    });
    // The handler must resolve although the engine throws; a rejection would fail the test here.
    await register.mock.lastCall![0](call);
    register.mockImplementationOnce(() => {
      throw err;
    });
    await backgroundPushNotifications();
    expect(actions).toMatchObject([
      { logPayload: { action: "backgroundPushNotification.handleMsg", err } },
      { logPayload: { action: "backgroundPushNotification.register", err } },
    ]);
    // Once for each `backgroundPushNotifications`: the push handler is set even if registering the
    // notification handler throws.
    expect(setBackgroundPushHandler).toHaveBeenCalledTimes(2);
  });
});

describe("a push", () => {
  beforeEach(() => jest.useFakeTimers());

  // Delivers a push in the background and returns a function that tells whether the handler's
  // promise has resolved. The promise is not awaited, since it stays open until the push ends.
  // Advancing by 0 ms lets the work that is already due run.
  const receiveBehind = async (pushId: string) => {
    await backgroundPushNotifications();
    const receive = jest.mocked(setBackgroundPushHandler).mock.lastCall![0];
    let isOver = false;
    // Sent as high but received as normal: this difference gives `priorityDowngraded: true` and
    // the line in the crash report.
    void receive({ data: { pushId }, originalPriority: "high", priority: "normal" }).then(() => {
      isOver = true;
    });
    await jest.advanceTimersByTimeAsync(0);
    return () => isOver;
  };

  test("that starts the app keeps it running until the push has been handled and no room is open", async () => {
    const isOver = await receiveBehind("1");
    expect(actions).toMatchObject([
      { type: "HANDLE_PUSH_NOTIFICATION", appState: "BACKGROUND", priorityDowngraded: true },
    ]);
    expect(logToCrashReport).toHaveBeenCalledWith(expect.stringMatching(/high.*normal/));
    expect(isOver()).toBe(false);
    reportPushEnd("1");
    await jest.advanceTimersByTimeAsync(0);
    expect(isOver()).toBe(true);

    const isCallOver = await receiveBehind("call");
    setIsInRoom(true);
    reportPushEnd("call");
    // An hour is far more than the 20 seconds that end a forgotten push, so that limit does not
    // cut short the wait for the room.
    await jest.advanceTimersByTimeAsync(3_600_000);
    expect(isCallOver()).toBe(false);
    setIsInRoom(false);
    await jest.advanceTimersByTimeAsync(0);
    expect(isCallOver()).toBe(true);

    // Nobody reports the end of this push, so only the time limit can end it.
    const isForgottenOver = await receiveBehind("2");
    await jest.advanceTimersByTimeAsync(20_000);
    expect(isForgottenOver()).toBe(true);
  });

  test("a push, a new push token and presses reach the open app until the listeners are removed", () => {
    const stop = jest.fn();
    // The three listeners share one `stop`, so its three calls at the end stand for the three
    // removals.
    for (const listen of [onPushMessage, onPushTokenRefresh, onForegroundNotificationEvent])
      jest.mocked(listen).mockReturnValue(stop);
    const stopAll = setPushListeners();
    jest.mocked(onPushMessage).mock.lastCall![0]({ data: { pushId: "1" } });
    jest.mocked(onPushTokenRefresh).mock.lastCall![0]("secret");
    // The new token is not part of the action, which only says where the request came from.
    expect(actions).toEqual([
      {
        type: "HANDLE_PUSH_NOTIFICATION",
        status: "RUN",
        notification: { pushId: "1" },
        channel: "FIREBASE",
        appState: "FOREGROUND",
        priorityDowngraded: false,
      },
      { type: "push/getAndUpdatePushToken", status: "RUN", source: "onTokenRefresh" },
    ]);
    stopAll();
    expect(stop).toHaveBeenCalledTimes(3);
  });
});
