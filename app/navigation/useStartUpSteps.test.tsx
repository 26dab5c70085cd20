import { act, renderHook } from "@testing-library/react-native";
import { createStore } from "redux";
import "@/graphql/client";
import { platform } from "@/platform/platform";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { useStartUpSteps } from "./useStartUpSteps";

const mockListeners = new Map<string, number>();
const mockHear = (name: string) => {
  mockListeners.set(name, (mockListeners.get(name) ?? 0) + 1);
  return () => void mockListeners.set(name, mockListeners.get(name)! - 1);
};
let mockTellAppState: (state: string) => void;
jest.mock("@/platform/appState", () => ({
  getAppState: () => "active",
  onAppStateChange: (listener: typeof mockTellAppState) => {
    mockTellAppState = listener;
    return mockHear("appState");
  },
}));
// The real atom never removes its listener, which the test below would count.
jest.mock("@/atoms/appStateAtom", () => ({ appStateAtom: require("jotai").atom("active") }));
jest.mock("@/platform/keyboard", () => ({ onKeyboardHeightChange: () => mockHear("keyboard") }));
jest.mock("@/platform/hardwareBack", () => ({ onHardwareBack: () => mockHear("back") }));
jest.mock("@/platform/links", () => ({ onUrl: () => mockHear("link") }));
jest.mock("@/platform/pushMessaging", () => ({
  onPushMessage: () => mockHear("push"),
  onPushNotificationOpened: () => mockHear("openedPush"),
  onPushTokenRefresh: () => mockHear("pushToken"),
  getInitialPushNotification: async () => ({ data: { from: "push" } }),
}));
const mockGetInitialNotification = jest.fn(async (): Promise<object | null> => null);
jest.mock("@/platform/notifications", () => ({
  getInitialNotification: () => mockGetInitialNotification(),
  onForegroundNotificationEvent: () => mockHear("notification"),
}));

let actions: PlainAction[] = [];
const start = async () => {
  actions = [];
  const store = createStore((state: object = {}, action: PlainAction) => {
    actions.push(action);
    return state;
  });
  setLiveStore(store as never);
  actions = [];
  const { unmount } = renderHook(useStartUpSteps);
  await act(async () => undefined);
  return unmount;
};

it("runs the steps in their order, and removes every listener at the end", async () => {
  const unmount = await start();
  expect(actions.map(({ type }) => type)).toEqual([
    "appLoading/initializeApp",
    "device/setCrashlyticsParameters",
    "device/setTimeInfo",
    "appState/handleAppStateChange",
    "deepLink/getInitialLink",
    "notification/handleNotificationTap",
    "login/setConservativeBirthDateLoaded",
  ]);
  const names = ["appState", "push", "notification", "pushToken", "link", "openedPush", "back"];
  expect([...mockListeners]).toEqual(["keyboard", ...names].map((name) => [name, 1]));
  unmount();
  expect([...mockListeners.values()].every((count) => count === 0)).toBe(true);
});

it("asks for the phone's time zone again when the app comes back to the foreground", async () => {
  const unmount = await start();
  actions = [];
  mockTellAppState("background");
  mockTellAppState("active");
  const handled = "appState/handleAppStateChange";
  expect(actions.map(({ type }) => type)).toEqual([handled, handled, "device/setTimeInfo"]);
  unmount();
});

it.each(["ios", "android"] as const)(
  "handles the notification press that started the app on %s",
  async (name) => {
    platform.OS = name;
    const press = (notification: object, pressId = "default") => ({
      type: "buttonPressed",
      notification,
      pressId,
    });
    const answers: unknown[] = [];
    for (const event of [
      press({ id: "n", data: { from: "card" } }),
      press({ id: "n", data: {} }, "NOTIFICATION_ACTION_LEAVE_ROOM"),
      press({ id: "n" }),
    ]) {
      mockGetInitialNotification.mockResolvedValueOnce(event);
      const unmount = await start();
      answers.push(actions.findLast(({ type }) => type.startsWith("notification/")));
      unmount();
    }
    expect(answers).toEqual([
      { type: "notification/handleNotificationTap", status: "RUN", notificationData: { from: "card" } },
      {
        type: "notification/handleNotificationActionTap",
        status: "RUN",
        key: "NOTIFICATION_ACTION_LEAVE_ROOM",
        notificationId: "n",
      },
      // The tap that the push service reports is handled too.
      { type: "notification/handleNotificationTap", status: "RUN", notificationData: { from: "push" } },
    ]);

    mockGetInitialNotification.mockRejectedValueOnce(new Error("no service"));
    await start();
    expect(actions).toContainEqual(
      expect.objectContaining({
        type: "LOG_ANYTHING",
        category: "UNKNOWN_EVENT",
        logPayload: expect.objectContaining({
          action: "HANDLE_INITIAL_NOTIFICATION",
          err: new Error("no service"),
        }),
      }),
    );
  },
);
