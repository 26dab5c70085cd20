/** @jest-environment jsdom */
import {
  cancelNotification,
  createChannel,
  displayNotification,
  getDisplayedNotifications,
  onForegroundNotificationEvent,
  registerForegroundServiceTask,
  setBackgroundNotificationHandler,
  stopForegroundService,
} from "./notifications.web";
import type * as Notifications from "./notifications.web";
import type { NotificationEvent } from "./notifications.types";
import type { FrameMessage, ShownNotification } from "./phoneFrame.types";
import type * as PhoneFrame from "./phoneFrame.web";
import { onFrameMessage, tellFrame } from "./phoneFrame.web";

/**
 * The mock prefix matters: Jest moves the jest.mock calls above the imports and lets their
 * factories use outside variables only with such names.
 */
let mockAppState = "active";
let mockPermission = "granted";
let mockPressedId: string | null = null;

jest.mock("./appState.web", () => ({ getAppState: () => mockAppState }));
// The getter reads the variable at each access, where a plain property would copy its value once,
// when the factory runs.
jest.mock("./launch.web", () => ({
  get pressedNotificationId() {
    return mockPressedId;
  },
}));
jest.mock("./permissions.web", () => ({ checkPermission: async () => mockPermission }));
jest.mock("./phoneFrame.web", () => ({ onFrameMessage: jest.fn(), tellFrame: jest.fn() }));

/**
 * Plays a message from the frame. The module registers its listeners once, while it loads, so they
 * are looked up in the recorded calls of the mock. Clearing the mocks between tests would lose
 * them.
 */
const receive = (message: FrameMessage) =>
  jest
    .mocked(onFrameMessage)
    .mock.calls.filter(([type]) => type === message.type)
    .forEach(([, listener]) => listener(message as never));

const press = (id: string, key?: string) => receive({ type: "notificationPressed", id, key });

/**
 * Each change sends the whole list, so the last message alone tells what the shade shows.
 */
const getShade = (): ShownNotification[] => {
  const message = jest.mocked(tellFrame).mock.lastCall?.[0];
  return message?.type === "notificationsChanged" ? message.notifications : [];
};

/**
 * The listeners for presses do not wait for the shade's update. A timer fires after the pending
 * promise steps, so the update has been sent by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

let events: string[] = [];
/**
 * A press in the foreground becomes "front pressed default". A delivery has no press id, so it is
 * just "front delivered".
 */
const note = (place: string) => (event: NotificationEvent) =>
  void events.push([place, event.type, event.pressId].filter(Boolean).join(" "));

beforeAll(() => {
  onForegroundNotificationEvent(note("front"));
  setBackgroundNotificationHandler(async (event) => note("behind")(event));
});

// The module keeps its notifications from test to test, so they are cancelled here. The permission
// is restored first, because each cancellation checks it.
beforeEach(async () => {
  mockAppState = "active";
  mockPermission = "granted";
  for (const { id } of await getDisplayedNotifications()) await cancelNotification(id);
  events = [];
});

const room = {
  id: "room",
  channelId: "rooms",
  title: "Mia",
  foregroundService: ["microphone" as const],
  buttons: [{ title: "Mute", key: "MUTE", launchActivity: null }],
};

test("a press removes the notification and reaches the app, also in the background", async () => {
  await displayNotification({ id: "news", channelId: "news", title: "Hello" });
  mockAppState = "background";
  press("news");
  await settle();
  // The press carries no key and the notification no pressId, hence "default". The delivery still
  // went to the front, as the app was active then.
  expect(events).toEqual(["front delivered", "behind pressed default"]);
  expect(getShade()).toEqual([]);
});

test("the notification of a room stays through presses until its service is stopped", async () => {
  // This task never ends. One that ended would stop the service and take the notification away
  // before the presses.
  const task = jest.fn(() => new Promise<void>(() => undefined));
  registerForegroundServiceTask(task);
  await displayNotification(room);
  await displayNotification({ ...room, title: "Mia + 1 other" });
  press("room", "MUTE");
  press("room");
  receive({ type: "notificationDismissed", id: "room" });
  await settle();
  expect(getShade()).toMatchObject([{ id: "room", title: "Mia + 1 other", isOngoing: true }]);
  expect(task).toHaveBeenCalledTimes(1);
  // The slice skips the two deliveries. The dismissal adds no event, because the notification of a
  // service cannot be swiped away.
  expect(events.slice(2)).toEqual(["front buttonPressed MUTE", "front pressed default"]);

  await stopForegroundService();
  expect(getShade()).toEqual([]);
});

test("a quiet channel makes no sound unless the notification asks for it", async () => {
  await createChannel({ id: "rooms", name: "In room", importance: "low" });
  await displayNotification(room);
  expect(getShade()[0]?.isLoud).toBe(false);
  // The importance of the notification goes before that of its channel, so "high" wins over "low".
  await displayNotification({ ...room, importance: "high" });
  expect(getShade()[0]?.isLoud).toBe(true);
});

test("without the permission no notification shows", async () => {
  mockPermission = "blocked";
  await displayNotification({ id: "news", channelId: "news", title: "Hello" });
  expect(getShade()).toEqual([]);
});

test("notifications outlive the app without a new sound, and a press on one starts it once", async () => {
  const data = { plio: "[]" };
  await displayNotification({ id: "one", channelId: "news", title: "One", importance: "high", data });
  await displayNotification({ id: "two", channelId: "news", title: "Two", importance: "high" });
  await displayNotification(room);

  // This must be set before the module loads again, because the module reads the pressed id while
  // loading.
  mockPressedId = "one";
  await jest.isolateModulesAsync(async () => {
    const restarted = require("./notifications.web") as typeof Notifications;
    // The isolated registry has its own mock of the frame, so the messages of the restarted module
    // are found here and not through getShade.
    const frame = require("./phoneFrame.web") as typeof PhoneFrame;
    await settle();
    // Of the three, "one" is taken by the press and the room was never stored. Only "two" returns,
    // silent although it was shown with high importance.
    expect(jest.mocked(frame.tellFrame).mock.lastCall).toMatchObject([
      { notifications: [{ id: "two", isLoud: false }] },
    ]);
    expect(await restarted.getInitialNotification()).toMatchObject({
      type: "pressed",
      notification: { id: "one", data },
    });
    expect(await restarted.getInitialNotification()).toBeNull();
  });
});
