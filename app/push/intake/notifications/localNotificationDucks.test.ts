/*
 * Runs the ducks that show and cancel notifications against `shade`, a fake of the phone's list of
 * notifications. The mocks that read or change the list pause first, so requests for the same
 * notification would get in each other's way if the ducks did not handle them in turn. A test
 * sends its requests without waiting, lets `finish` wait until enough of them have ended, and then
 * looks at `shade`.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import { getAppState } from "@/platform/appState";
import {
  cancelNotification,
  cancelNotifications,
  createChannel,
  displayNotification,
  getDisplayedNotifications,
  setNotificationCategories,
  type DisplayedNotification,
} from "@/platform/notifications";
import { platform } from "@/platform/platform";
import type { PushRequests } from "@/requests/pushRequests";
import { request } from "@/requests/request";
import { cancelLocalNotifications, displayLocalNotification } from "./localNotificationDucks";

jest.mock("@/platform/notifications");
jest.mock("@/platform/appState");

type Request = PushRequests["notification/displayLocalNotification"];

/** Each function of the phone takes a while. */
const pause = () => new Promise((resolve) => setTimeout(resolve));
let shade: DisplayedNotification[];

beforeEach(() => {
  jest.clearAllMocks();
  // In the background unless a test says otherwise, so that `backgroundOnly` requests show as
  // well.
  jest.mocked(getAppState).mockReturnValue("background");
  shade = [];
  const remove = async (ids: string[]) => {
    await pause();
    shade = shade.filter(({ id }) => !ids.includes(id));
  };
  jest.mocked(createChannel).mockImplementation(async ({ id }) => id);
  jest.mocked(getDisplayedNotifications).mockImplementation(async () => {
    await pause();
    return shade;
  });
  jest.mocked(displayNotification).mockImplementation(async (notification) => {
    await pause();
    const shown = { ...notification, id: notification.id ?? "made up" };
    // A notification with a known id is taken out and added at the end, so `shade` holds an id
    // once, in the order of the last display.
    shade = [...shade.filter(({ id }) => id !== shown.id), shown];
    return shown.id;
  });
  jest.mocked(cancelNotification).mockImplementation((id) => remove([id]));
  jest.mocked(cancelNotifications).mockImplementation(remove);
});

const start = () => {
  const app = runDucks([displayLocalNotification, cancelLocalNotifications]);
  // The errors of the requests that have ended, in the order of their ends; a success counts as
  // undefined.
  const ends = () =>
    app.actions.filter(({ status }) => status === "COMPLETED" || status === "ERROR").map(({ err }) => err);
  return {
    ...app,
    show: (fields: Partial<Request>) =>
      app.store.dispatch(
        request("notification/displayLocalNotification", { channelId: "voiceRoomUpdates", ...fields }),
      ),
    cancel: (which: PushRequests["notification/cancelLocalNotifications"]) =>
      app.store.dispatch(request("notification/cancelLocalNotifications", which)),
    // The count is the total since `start`, not the number of new requests: after `finish(3)`,
    // three more requests need `finish(6)`.
    finish: async (count: number) => {
      while (ends().length < count) await pause();
      return ends();
    },
  };
};

const texts = () => shade.map(({ conversation }) => conversation?.messages.map(({ text }) => text));
const mia = { threadKey: "MSG:groupId=7", avatarUrl: "https://a.example/mia.png", senderId: "5" };

test("messages that arrive at the same moment are all in their thread, in order", async () => {
  const { show, cancel, finish } = start();
  show({ title: "Mia", body: "One", notificationData: mia });
  show({ title: "Mia", body: "Two", notificationData: mia });
  show({ body: "Elsewhere", notificationData: { ...mia, threadKey: "MSG:groupId=8" } });
  await finish(3);
  // Two has to wait until One shows, or it would not find it in the thread. It then replaces that
  // notification, which moves behind Elsewhere.
  expect(texts()).toEqual([["Elsewhere"], ["One", "Two"]]);
  // This request had no title, so the person gets the fixed fallback name.
  expect(shade[0]?.conversation?.messages[0]?.person).toMatchObject({ name: "Plio", id: "5" });

  // The user opens the conversation while the next message arrives.
  show({ title: "Mia", body: "Three", notificationData: mia });
  cancel({ id: mia.threadKey });
  show({ title: "Mia", body: "Four", notificationData: mia });
  await finish(6);
  // Three joins the thread and is then cancelled with it. Four comes after that, finds no thread
  // and starts a new one, so One and Two do not return.
  expect(texts()).toEqual([["Elsewhere"], ["Four"]]);
});

test("a notification about a room replaces the one before, and does not show while the app is open", async () => {
  const { show, finish } = start();
  const news = { id: "PUSH_VOICE_ROOM_UPDATES", sound: "default", backgroundOnly: true };
  show({ ...news, title: "Mia is joining" });
  show({ ...news, title: "Mia joined the room 😎" });
  await finish(2);
  expect(shade.map(({ title }) => title)).toEqual(["Mia joined the room 😎"]);
  expect(createChannel).toHaveBeenCalledWith({
    id: "voiceRoomUpdates",
    name: "Voice Room Updates",
    importance: "high",
    sound: "default",
  });
  jest.mocked(getAppState).mockReturnValue("active");
  show({ ...news, title: "Mia left the room" });
  show({ ...news, title: "Your room has ended", backgroundOnly: false });
  // The request that is held back ends too, so it counts: two from before and two new ones.
  await finish(4);
  // The first two calls came from the background. The slice leaves what was shown with the app
  // open, where `backgroundOnly` held back one of two.
  expect(
    jest
      .mocked(displayNotification)
      .mock.calls.map(([{ title }]) => title)
      .slice(2),
  ).toEqual(["Your room has ended"]);
});

// Each row breaks one rule and names the message with which the request must be refused.
test.each<[string, Partial<Request>]>([
  ["TITLE_OR_BODY_MISSING", {}],
  ["USE_EITHER_COLLAPSE_KEY_OR_THREAD_KEY", { notificationData: { ...mia, collapseKey: "c" } }],
  ["USE_EITHER_IMAGE_URL_OR_AVATAR_URL", { notificationData: { ...mia, imageUrl: "i" } }],
  ["AVATAR_URL_MISSING", { notificationData: { threadKey: "t" } }],
  ["USE_EITHER_ID_OR_CUSTOM_ID", { id: "own", notificationData: { collapseKey: "c" } }],
  ["INVALID_THREAD_NOTIFICATION", { notificationData: { ...mia, threadKey: "plain" } }],
])("%s: nothing shows, and the log does not contain the text", async (msg, fields) => {
  // Needed for the last row: its thread key finds this notification, which has no conversation to
  // add a message to. The other rows are refused without looking at it.
  shade = [{ id: "plain", channelId: "", title: "Something else" }];
  const { show, finish, logs } = start();
  // The first row needs a request with neither title nor body, so it alone goes without the text
  // that the log is searched for.
  show({ ...(msg !== "TITLE_OR_BODY_MISSING" && { body: "for your eyes only" }), ...fields });
  expect(await finish(1)).toEqual([{ msg }]);
  expect(displayNotification).not.toHaveBeenCalled();
  expect(logs()).toMatchObject([{ msg }]);
  expect(JSON.stringify(logs())).not.toContain("eyes");
});

test("cancelling a group also removes the notifications that are just about to show", async () => {
  const { show, cancel, finish } = start();
  const online = (collapseKey: string) => show({ body: "Mia is online", notificationData: { collapseKey } });
  // The group covers its bare name and the name followed by a colon. The third id merely begins
  // with the same letters and must stay.
  for (const id of ["FRIEND_CAME_ONLINE:5", "FRIEND_CAME_ONLINE", "FRIEND_CAME_ONLINE_TOO:5"]) online(id);
  cancel({ group: "FRIEND_CAME_ONLINE" });
  await finish(4);
  expect(shade.map(({ id }) => id)).toEqual(["FRIEND_CAME_ONLINE_TOO:5"]);
  cancel({ group: "FRIEND_CAME_ONLINE" });
  await finish(5);
  // The second cancellation finds nothing of the group, so the phone is not called again.
  expect(cancelNotifications).toHaveBeenCalledTimes(1);
});

test("on iOS the newest message of a conversation takes the place of the one before", async () => {
  platform.OS = "ios";
  const { show, finish } = start();
  for (const body of ["One", "Two"]) {
    show({ title: "Mia", body, notificationData: mia });
    // iOS does not return the conversation of a notification.
    jest
      .mocked(getDisplayedNotifications)
      .mockImplementation(async () => shade.map(({ conversation: _, ...shown }) => shown));
  }
  // No errors, because the thread is not read on iOS. Otherwise Two would find One without its
  // conversation and be refused with INVALID_THREAD_NOTIFICATION.
  expect(await finish(2)).toEqual([undefined, undefined]);
  platform.OS = "android";
  expect(shade).toMatchObject([{ id: mia.threadKey, body: "Two" }]);
});

test("iOS gets the buttons as a category", async () => {
  platform.OS = "ios";
  const { show, finish } = start();
  const actions = ["STAY", "LEAVE"].map((key) => ({ key, title: key, launchActivity: null }));
  show({ body: "Room ending", actions });
  await finish(1);
  platform.OS = "android";
  // The id of the category is made of the button keys, joined by a comma. The notification must
  // carry the same id to get these buttons.
  expect(setNotificationCategories).toHaveBeenCalledWith([{ id: "STAY,LEAVE", buttons: actions }]);
  expect(shade).toMatchObject([{ categoryId: "STAY,LEAVE" }]);
});
