/*
 * Checks the way of call notifications: a button press with a `callKeepUuid` reaches the room
 * engine from the foreground and the background listener, but only on Android. It also checks that
 * failures in the background end up as logged actions. The platform's notification functions are
 * mocked, so the tests fetch the registered callbacks from the mocks and call them directly.
 */
import {
  onForegroundNotificationEvent,
  setBackgroundNotificationHandler,
  type NotificationEvent,
} from "@/platform/notifications";
import { platform } from "@/platform/platform";
import { handleCallKeepNotificationMsg } from "@/flows/core/roomLifecycle/engine/handleCallKeepNotificationMsg";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { initialState } from "@/store/initialState";
import { backgroundPushNotifications } from "./backgroundPushNotifications";
import { setPushListeners } from "./setPushListeners";

jest.mock("@/platform/notifications");
jest.mock("@/flows/core/roomLifecycle/engine/handleCallKeepNotificationMsg");

const handleCall = jest.mocked(handleCallKeepNotificationMsg);
/**
 * The button id is the same with and without data, so only `callKeepUuid` can tell a call from the
 * rest.
 */
const pressOn = (data?: Record<string, string>): NotificationEvent => ({
  type: "buttonPressed",
  notification: { channelId: "", data },
  pressId: "NOTIFICATION_ACTION_ANSWER_VOICE_CHAT",
});
const call = pressOn({ callKeepUuid: "call" });

let actions: PlainAction[];
beforeEach(() => {
  jest.clearAllMocks();
  actions = [];
  setLiveStore({
    dispatch: (action) => actions.push(action),
    getState: () => initialState,
    subscribe: () => () => {},
  });
});

test("the notification of a call is heard in front and behind, and no other is taken for one", async () => {
  setPushListeners();
  await backgroundPushNotifications();
  const inFront = jest.mocked(onForegroundNotificationEvent).mock.lastCall![0];
  const behind = jest.mocked(setBackgroundNotificationHandler).mock.lastCall![0];
  for (const hear of [inFront, behind]) {
    void hear(call);
    void hear(pressOn());
    platform.OS = "ios";
    void hear(call);
    // Set back at once, so that the second callback starts on Android too.
    platform.OS = "android";
  }
  // Each callback hears three presses, and only the call on Android counts: two of six.
  expect(handleCall.mock.calls).toEqual([[call], [call]]);
});

test("what fails in the background is reported, and stops nothing", async () => {
  const err = new Error("no engine");
  const register = jest.mocked(setBackgroundNotificationHandler);
  await backgroundPushNotifications();
  handleCall.mockImplementationOnce(() => {
    throw err;
  });
  // Awaited to show that the error does not leave the handler.
  await register.mock.lastCall![0](call);
  register.mockImplementationOnce(() => {
    throw err;
  });
  await backgroundPushNotifications();
  expect(actions).toMatchObject([
    { logPayload: { action: "backgroundPushNotification.handleMsg", err } },
    { logPayload: { action: "backgroundPushNotification.register", err } },
  ]);
});
