/*
 * Checks that pushes, tokens and taps reach the app's listeners in the right form and number. The
 * two packages and the app state are mocked, so nothing arrives by itself: each test takes the
 * callback that the module handed to a mock and calls it, as the package would. `startApp` does
 * this for the background task, whose length depends on the app state and on the time.
 */
import * as service from "expo-notifications";
import { defineTask } from "expo-task-manager";
import { getAppState, onAppStateChange } from "./appState";
import { platform } from "./platform";
import {
  getInitialPushNotification,
  getPushToken,
  onPushMessage,
  onPushNotificationOpened,
  onPushTokenRefresh,
  setBackgroundPushHandler,
} from "./pushMessaging";

jest.mock("expo-notifications", () => ({
  addNotificationReceivedListener: jest.fn(),
  addNotificationResponseReceivedListener: jest.fn(),
  addPushTokenListener: jest.fn(),
  clearLastNotificationResponse: jest.fn(),
  getDevicePushTokenAsync: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  registerTaskAsync: jest.fn(),
}));
jest.mock("expo-task-manager", () => ({ defineTask: jest.fn() }));
jest.mock("./appState");

const subscription = { remove: jest.fn() };

// Only the recorded calls are cleared, so `lastCall` finds the callback that the current test
// registered. What the module keeps, such as the known token, lasts from test to test.
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(service.addNotificationReceivedListener).mockReturnValue(subscription);
  jest.mocked(service.addPushTokenListener).mockReturnValue(subscription);
});
// One test switches to iOS, where the task would not wait for a tap.
afterEach(() => {
  platform.OS = "android";
});

test("reports only a new push token, though the package also reports the one that the app has asked for", async () => {
  const heard: string[] = [];
  onPushTokenRefresh((token) => heard.push(token));
  jest.mocked(service.getDevicePushTokenAsync).mockResolvedValue({ type: "android", data: "first" });
  expect(await getPushToken()).toBe("first");
  // "first" equals the token that `getPushToken` has just stored and is skipped. The first
  // "second" differs, so it is stored and reported; the other then matches it.
  for (const data of ["first", "second", "second"])
    jest.mocked(service.addPushTokenListener).mock.lastCall![0]({ type: "android", data });
  expect(heard).toEqual(["second"]);
});

/** Sets the handler, and returns the task that the package would run for a push. */
const startApp = async (state: "active" | "background", handle = async () => undefined) => {
  jest.mocked(getAppState).mockReturnValue(state);
  const handler = jest.fn(handle);
  await setBackgroundPushHandler(handler);
  // The first argument, skipped here, is the task's name; the second is the function to run.
  const [, task] = jest.mocked(defineTask).mock.lastCall!;
  const run = (data: object) => task({ data, error: null, executionInfo: { eventId: "", taskName: "" } });
  // The state changes before the listener hears of it, so a push after this counts as one in the
  // foreground.
  const open = () => {
    jest.mocked(getAppState).mockReturnValue("active");
    jest.mocked(onAppStateChange).mock.lastCall![0]("active");
  };
  return { handler, run, open };
};

test("a message has the texts that the server sent, whichever way it arrives", async () => {
  const expected = expect.objectContaining({ data: { pushId: "1" } });
  const inFront = jest.fn();
  const stop = onPushMessage(inFront);
  const { handler, run, open } = await startApp("background");
  // Not awaited, because on Android the task goes on until the app is opened or a minute is over.
  // The handler is called before the task first pauses, so it can be checked at once. The null
  // field is dropped, as it is no text.
  void run({ data: { pushId: "1", dataString: null } });
  expect(handler).toHaveBeenCalledWith(expected);

  // On iOS, silent messages arrive only through the task.
  platform.OS = "ios";
  // From here the task passes messages to `inFront`, and the handler stays at its one call.
  open();
  await run({ data: { pushId: "1" }, aps: {} });
  expect(handler).toHaveBeenCalledTimes(1);
  expect(inFront.mock.calls).toEqual([[expected]]);
  stop();

  const trigger = { type: "push", payload: { pushId: "1", aps: { alert: "Hi" } } };
  const request = { identifier: "", trigger, content: { data: null } };
  // Stands for the tap that the package keeps; clearing sets it to null, while `tap` holds the
  // same object for later.
  let response: any = { actionIdentifier: "", notification: { date: 0, request } };
  const tap = response;
  jest.mocked(service.getLastNotificationResponse).mockImplementation(() => response);
  jest.mocked(service.clearLastNotificationResponse).mockImplementation(() => (response = null));
  expect(await getInitialPushNotification()).toEqual(expected);

  // When the screens are drawn anew, an old tap is not followed again.
  expect(await getInitialPushNotification()).toBeNull();
  const opened = jest.fn();
  onPushNotificationOpened(opened);
  // The same tap now comes through the listener, which must clear it too, or the last check would
  // find it again.
  response = tap;
  jest.mocked(service.addNotificationResponseReceivedListener).mock.lastCall![0](tap);
  expect(opened.mock.calls).toEqual([[expected]]);
  expect(await getInitialPushNotification()).toBeNull();
});

test("the task of an app that a push has started leaves a minute to open it, and ends when it is opened", async () => {
  jest.useFakeTimers();
  const endsWithin = async (run: Promise<unknown>, seconds: number) => {
    const end = jest.fn();
    void run.then(end);
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return end.mock.calls.length === 1;
  };
  const { run, open } = await startApp("background");
  const task = run({});
  // The checks run one after the other: after 30 seconds the task still waits, after 90 its minute
  // is over.
  expect([await endsWithin(task, 30), await endsWithin(task, 60)]).toEqual([false, true]);
  const later = run({});
  expect(await endsWithin(later, 30)).toBe(false);
  open();
  // No time passes here; the step only lets the settled promises take effect.
  expect(await endsWithin(later, 0)).toBe(true);
  // Once the app has been opened, later tasks end at once, even in the background.
  jest.mocked(getAppState).mockReturnValue("background");
  expect(await endsWithin(run({}), 0)).toBe(true);
});
