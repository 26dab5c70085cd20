import "react-native-gesture-handler/jestSetup";
import { act, render, screen } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import type { Atom, PrimitiveAtom } from "jotai/vanilla";
import { Provider as StoreProvider } from "react-redux";
import { createStore } from "redux";
import {
  isSignedInAtom,
  onboardingInProgressAtom,
  shouldRenderCoreIfSignedInAtom,
} from "@/flows/login/signedInAtoms";
import { logScreenView } from "@/platform/analytics";
import { platform } from "@/platform/platform";
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import { store as atoms } from "@/atoms/atomStore";
import "@/graphql/client";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { supportedTranslatedLanguages } from "@/translation/languageChoice";
import { setLanguage } from "@/translation/setLanguage";
import { AppRouter } from "./AppRouter";
import { goBack, navigate, navigationRef, onNavigationStateChange } from "@/routes/navigationService";

jest.mock(
  "react-native-safe-area-context",
  () => require("react-native-safe-area-context/jest/mock").default,
);

const mockListeners = new Map<string, Set<(value: never) => unknown>>();
const mockListen = (name: string, listener: (value: never) => unknown) => {
  const listeners = mockListeners.get(name) ?? new Set();
  mockListeners.set(name, listeners.add(listener));
  return () => listeners.delete(listener);
};
jest.mock("@/platform/appState", () => ({
  getAppState: () => "active",
  onAppStateChange: (listener: () => void) => mockListen("appState", listener),
}));
jest.mock("@/platform/keyboard", () => ({
  onKeyboardHeightChange: (listener: () => void) => mockListen("keyboard", listener),
}));
jest.mock("@/platform/hardwareBack", () => ({
  onHardwareBack: (listener: () => void) => mockListen("back", listener),
}));
jest.mock("@/platform/links", () => ({ onUrl: (listener: () => void) => mockListen("link", listener) }));
jest.mock("@/platform/pushMessaging", () => ({
  onPushNotificationOpened: (listener: () => void) => mockListen("openedPush", listener),
  getInitialPushNotification: async () => ({ data: { from: "push" } }),
}));
jest.mock("@/push/intake/setPushListeners", () => ({
  setPushListeners: () => mockListen("pushes", () => undefined),
}));
const mockGetInitialNotification = jest.fn(async (): Promise<object | null> => null);
jest.mock("@/platform/notifications", () => ({ getInitialNotification: () => mockGetInitialNotification() }));
jest.mock("@/platform/analytics", () => ({ logScreenView: jest.fn() }));
jest.mock("@/updates/useBetaVersionCheck", () => ({ useBetaVersionCheck: () => undefined }));
jest.mock("@/translation/setLanguage", () => ({ setLanguage: jest.fn(async () => undefined) }));
jest.mock("@/translation/activeLanguage", () => ({
  ...jest.requireActual("@/translation/activeLanguage"),
  getActiveLanguageCode: () => mockActiveLanguage,
}));
let mockActiveLanguage = "en";

jest.mock("@/flows/login/OnboardingOverlay", () => ({ OnboardingOverlay: () => null }));
jest.mock("@/flows/core/gems/alerts/AlertStack", () => ({ AlertStack: () => null }));
jest.mock("@/flows/core/gems/quests/QuestAutoExpiry", () => ({ QuestAutoExpiry: () => null }));
jest.mock("./RoomStack", () => {
  const { Text } = require("react-native");
  const { createStackNavigator } = require("@react-navigation/stack");
  const Stack = createStackNavigator();
  const VoiceChat = () => <Text>the room</Text>;
  const Nothing = () => null;
  return {
    RoomStack: () => (
      <Stack.Navigator>
        <Stack.Screen name="VOICE_CHAT" component={VoiceChat} />
        <Stack.Screen name="ABOUT_POP_UP" component={Nothing} />
      </Stack.Navigator>
    ),
  };
});
// The machines of the sign-in have tests of their own.
jest.mock("@/flows/login/signedInAtoms", () => {
  const { atom } = require("jotai");
  const { store } = require("@/atoms/atomStore");
  const isSignedInAtom = atom(false);
  return {
    isSignedInAtom,
    shouldRenderCoreIfSignedInAtom: atom(true),
    onboardingInProgressAtom: atom(false),
    isOnboardingShownAtom: atom(false),
    showNewLoginSuccessAtom: atom(false),
    authorizedUserEmailAtom: atom(""),
    sendOnSignedIn: () => store.set(isSignedInAtom, true),
    sendOnSignedOut: () => store.set(isSignedInAtom, false),
  };
});
jest.mock("@/flows/login/renderLoginScreen", () => {
  const { OuterRootStack } = require("@/routes/outerRootStack");
  const SignIn = () => null;
  return {
    getLoginOnlyRoutes: () => ["LOGIN_V2"],
    renderLoginScreen: (name: string) => <OuterRootStack.Screen key={name} name={name} component={SignIn} />,
  };
});
let mockMounts = 0;
jest.mock("./TopLevel", () => {
  const { useEffect } = require("react");
  const { Text } = require("react-native");
  const { createStackNavigator } = require("@react-navigation/stack");
  const Stack = createStackNavigator();
  const Nothing = () => null;
  const Tabs = () => {
    useEffect(() => {
      mockMounts++;
    }, []);
    return <Text>the tabs</Text>;
  };
  return {
    TopLevel: () => (
      <Stack.Navigator>
        <Stack.Screen name="CORE" component={Tabs} />
        <Stack.Screen name="SETTINGS" component={Nothing} />
        <Stack.Screen name="ABOUT_POP_UP" component={Nothing} />
      </Stack.Navigator>
    ),
  };
});

type Change = (state: State) => Partial<State>;
const signedIn: Change = ({ appUser }) => ({ appUser: { ...appUser, loginStatus: "LOGGED_IN" } });
const lock =
  (locks: Partial<State["locks"]>): Change =>
  (state) => ({ locks: { ...state.locks, ...locks } });

const spanishId = Number(Object.entries(supportedTranslatedLanguages).find(([, code]) => code === "es")![0]);

let actions: PlainAction[] = [];
const steps = () =>
  actions.filter(({ type }) => !/^(LOG_ANYTHING|navigation\/)/.test(type)).map(({ type }) => type);

const start = async (...changes: Change[]) => {
  const store = createStore((state: State = initialState, action: PlainAction) => {
    if (action.type === "change") return { ...state, ...(action.change as Change)(state) };
    actions.push(action);
    return state;
  });
  setLiveStore(store as never);
  const change = (next: Change) => act(async () => void store.dispatch({ type: "change", change: next }));
  for (const next of changes) store.dispatch({ type: "change", change: next });
  actions = [];
  const { unmount } = render(
    <AtomProvider store={atoms}>
      <StoreProvider store={store}>
        <AppRouter />
      </StoreProvider>
    </AtomProvider>,
  );
  await act(async () => undefined);
  return { change, unmount };
};

/** Both follow machines in the app, and are plain here. */
const setPlain = (plain: Atom<boolean>, value: boolean) => atoms.set(plain as PrimitiveAtom<boolean>, value);
const setInRoom = (isInRoom: boolean) => act(async () => setIsInRoom(isInRoom));

type Routes = { name: string; state?: { routes: Routes } }[];
const describeRoutes = (routes: Routes): string =>
  routes.map(({ name, state }) => (state ? `${name}(${describeRoutes(state.routes)})` : name)).join(" > ");
const whereabouts = () => describeRoutes(navigationRef.getRootState()!.routes as Routes);

// The screens' movements would go on after the tests.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

beforeEach(() => {
  jest.clearAllMocks();
  mockListeners.clear();
  atoms.set(isSignedInAtom as PrimitiveAtom<boolean>, false);
  setIsInRoom(false);
  setLiveStore({ dispatch: () => undefined } as never);
  onNavigationStateChange(undefined);
});

it("starts the app in its order, and gives every listener back", async () => {
  const { unmount } = await start();
  expect(steps()).toEqual([
    "appLoading/initializeApp",
    "device/setCrashlyticsParameters",
    "device/setTimeInfo",
    "appState/handleAppStateChange",
    "deepLink/getInitialLink",
    "notification/handleNotificationTap",
    "login/setConservativeBirthDateLoaded",
  ]);
  const count = () => [...mockListeners].map(([name, listeners]) => [name, listeners.size]);
  expect(count().length).toBe(6);
  expect(count().every(([, size]) => size === 1)).toBe(true);
  unmount();
  expect(count().every(([, size]) => size === 0)).toBe(true);
});

it.each(["ios", "android"] as const)("follows the press that started the app on %s", async (name) => {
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
    const { unmount } = await start();
    answers.push(actions.filter(({ type }) => type.startsWith("notification/")).slice(-1)[0]);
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
    // What the push service tells is another matter.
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
});

it("shows the sign-in or the app, as the store says", async () => {
  const { change } = await start();
  expect(whereabouts()).toBe("LOGIN_V2");
  await change(signedIn);
  expect([whereabouts(), atoms.get(isSignedInAtom)]).toEqual(["TOP_LEVEL(CORE)", true]);
  const setStatus = (loginStatus: State["appUser"]["loginStatus"]) =>
    change(({ appUser }) => ({ appUser: { ...appUser, loginStatus } }));
  await setStatus("INACTIVE_DEVICE");
  expect(atoms.get(isSignedInAtom)).toBe(true);
  await setStatus("LOGGED_OUT");
  expect([whereabouts(), atoms.get(isSignedInAtom)]).toEqual(["LOGIN_V2", false]);
});

it("puts the sign-in back below an unfinished onboarding without a movement", async () => {
  await start(signedIn);
  const setOnboarding = (isOnboarding: boolean) =>
    act(async () => {
      setPlain(onboardingInProgressAtom, isOnboarding);
      setPlain(shouldRenderCoreIfSignedInAtom, !isOnboarding);
    });
  await setOnboarding(true);
  expect([whereabouts(), navigationRef.getCurrentOptions()]).toEqual([
    "LOGIN_V2",
    expect.objectContaining({ animation: "none" }),
  ]);
  await setOnboarding(false);
  expect(whereabouts()).toBe("TOP_LEVEL(CORE)");
});

it("goes back by the phone's own button, and never closes", async () => {
  await start(signedIn);
  await act(async () => navigate("SETTINGS", {}));
  const press = () =>
    act(async () => [...mockListeners.get("back")!].map((listener) => listener(0 as never)));
  expect([whereabouts(), await press(), whereabouts(), await press(), whereabouts()]).toEqual([
    "TOP_LEVEL(CORE > SETTINGS)",
    [true],
    "TOP_LEVEL(CORE)",
    [true],
    "TOP_LEVEL(CORE)",
  ]);
});

it("tells analytics of each new screen but the first", async () => {
  await start(signedIn);
  expect(logScreenView).not.toHaveBeenCalled();
  await act(async () => navigate("SETTINGS", {}));
  await act(async () => navigate("SETTINGS", {}));
  expect(jest.mocked(logScreenView).mock.calls).toEqual([
    [{ screenName: "SETTINGS", screenClass: "SETTINGS" }],
  ]);
});

describe("a room", () => {
  it("opens above everything without a pop-up left below it, and takes with it what lies above it", async () => {
    await start(signedIn);
    await act(async () => navigate("SETTINGS", {}));
    await act(async () => navigate("ABOUT_POP_UP", {}));
    await setInRoom(true);
    expect(whereabouts()).toBe("TOP_LEVEL(CORE > SETTINGS) > ROOM(VOICE_CHAT)");
    const complain = jest.spyOn(console, "error").mockReturnValue();
    await act(async () => navigate("CORE", {}));
    complain.mockRestore();
    await act(async () => goBack());
    expect(whereabouts()).toBe("TOP_LEVEL(CORE > SETTINGS) > ROOM(VOICE_CHAT)");
    await act(async () => navigate("UPDATE_REQUIRED", {}));
    await setInRoom(false);
    expect(whereabouts()).toBe("TOP_LEVEL(CORE > SETTINGS)");
  });

  it("leaves behind the pop-up that told why it ended", async () => {
    await start(signedIn);
    await setInRoom(true);
    await act(async () => navigate("ABOUT_POP_UP", {}));
    expect(whereabouts()).toBe("TOP_LEVEL(CORE) > ROOM(VOICE_CHAT > ABOUT_POP_UP)");
    await setInRoom(false);
    expect(whereabouts()).toBe("TOP_LEVEL(CORE > ABOUT_POP_UP)");
  });

  it("shows as soon as there is a place for it", async () => {
    await setInRoom(true);
    const { change } = await start();
    expect(whereabouts()).toBe("LOGIN_V2");
    await change(signedIn);
    expect(whereabouts()).toBe("TOP_LEVEL(CORE) > ROOM(VOICE_CHAT)");
  });

  it.each([
    ["ended", true, "TOP_LEVEL(CORE)"],
    ["began", false, "TOP_LEVEL(CORE) > ROOM(VOICE_CHAT)"],
  ])("that %s under maintenance is no surprise afterwards", async (_, wasInRoom, afterwards) => {
    const { change } = await start(signedIn);
    await setInRoom(wasInRoom);
    await change(lock({ isGlobalMaintenance: true }));
    expect(navigationRef.isReady()).toBe(false);
    await setInRoom(!wasInRoom);
    await change(lock({ isGlobalMaintenance: false }));
    expect(whereabouts()).toBe(afterwards);
  });
});

it("leaves tabs and room open when a tab is locked, but not under maintenance", async () => {
  const { change } = await start(signedIn, lock({ games: "MAINTENANCE" }));
  const shown = () =>
    ["the tabs", "the room", "Plio will be back soon!"].filter((text) => screen.queryByText(text));
  expect(shown()).toEqual(["the tabs"]);
  await setInRoom(true);
  expect(shown()).toEqual(["the room"]);
  await change(lock({ isGlobalMaintenance: true }));
  expect(shown()).toEqual(["Plio will be back soon!"]);
});

it("asks the server every 30 s while a lock shows", async () => {
  const { change } = await start(signedIn);
  const asked = async (ms: number) => {
    actions = [];
    await act(() => jest.advanceTimersByTimeAsync(ms));
    return steps();
  };
  expect(await asked(60_000)).toEqual([]);
  await change(lock({ isGlobalMaintenance: true }));
  expect([await asked(29_999), await asked(1), await asked(30_000)]).toEqual([
    [],
    ["locks/pollServer"],
    ["locks/pollServer"],
  ]);
  await change(({ appUser }) => ({ appUser: { ...appUser, loginStatus: "LOGGED_OUT" } }));
  expect(await asked(30_000)).toEqual(["locks/publicPollServer"]);
  await change(lock({ isGlobalMaintenance: false }));
  expect(await asked(60_000)).toEqual([]);
});

it("draws everything anew in another language, once that language is there", async () => {
  let arrive = () => {};
  const { change } = await start(signedIn);
  await act(async () => navigate("SETTINGS", {}));
  const before = mockMounts;
  jest.mocked(setLanguage).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
  await change(({ persistedAcrossUpdates }) => ({
    persistedAcrossUpdates: { ...persistedAcrossUpdates, chosenPrimaryLanguage: spanishId },
  }));
  expect([jest.mocked(setLanguage).mock.lastCall, mockMounts]).toEqual([["es"], before]);
  mockActiveLanguage = "es";
  await act(async () => arrive());
  expect([mockMounts, whereabouts()]).toEqual([before + 1, "TOP_LEVEL(CORE > SETTINGS)"]);
});

it("shows the app in the language before when the wanted one does not load", async () => {
  jest.mocked(setLanguage).mockRejectedValueOnce(new Error("offline"));
  await start(signedIn);
  expect(screen.queryByText("the tabs")).not.toBeNull();
});
