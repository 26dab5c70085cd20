import "react-native-gesture-handler/jestSetup";
import { ApolloProvider } from "@apollo/client/react";
import { act, render, screen, userEvent } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import { BackHandler, DeviceEventEmitter } from "react-native";
import { Provider as StoreProvider } from "react-redux";
import { createStore } from "redux";
import { store as atoms } from "@/atoms/atomStore";
import { authServiceMachineAtom } from "@/flows/login/auth/authService";
import { loginFlowMachineAtom } from "@/flows/login/loginFlow/loginFlow";
import { isSignedInAtom, sendOnSignedOut } from "@/flows/login/signedInAtoms";
import { userToken } from "@/flows/login/testing/answers";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { logScreenView } from "@/platform/analytics";
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import { goBack, navigate, navigationRef, onNavigationStateChange } from "@/routes/navigationService";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import type { PermissionStatus } from "@/store/slices";
import { supportedTranslatedLanguages } from "@/translation/languageChoice";
import * as languages from "@/translation/setLanguage";
import { AppRouter } from "./AppRouter";

jest.mock(
  "react-native-safe-area-context",
  () => require("react-native-safe-area-context/jest/mock").default,
);
// These exist only on phones.
jest.mock("react-native-webview", () => ({ __esModule: true, default: () => null }));
jest.mock("@/platform/notifications", () => ({
  getInitialNotification: async () => null,
  onForegroundNotificationEvent: () => () => undefined,
}));
jest.mock("@/platform/pushMessaging", () => ({
  getInitialPushNotification: async () => null,
  getPushToken: async () => "push-token",
  onPushMessage: () => () => undefined,
  onPushNotificationOpened: () => () => undefined,
  onPushTokenRefresh: () => () => undefined,
}));
jest.mock("@/platform/analytics", () => ({ logScreenView: jest.fn() }));

type Change = (state: State) => Partial<State>;
const signedIn: Change = ({ appUser, persistedAcrossUpdates }) => ({
  appUser: { ...appUser, loginStatus: "LOGGED_IN", notificationPermissionStatus: "AUTHORIZED" },
  persistedAcrossUpdates: { ...persistedAcrossUpdates, userToken },
});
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
  const change = async (next: Change) => {
    await act(async () => void store.dispatch({ type: "change", change: next }));
    await pass();
  };
  for (const next of changes) store.dispatch({ type: "change", change: next });
  actions = [];
  render(
    <AtomProvider store={atoms}>
      <StoreProvider store={store}>
        <ApolloProvider client={client}>
          <AppRouter />
        </ApolloProvider>
      </StoreProvider>
    </AtomProvider>,
  );
  await pass();
  return { change };
};

const pass = (ms = 500) => act(() => jest.advanceTimersByTimeAsync(ms));
const setInRoom = async (isInRoom: boolean) => {
  await act(async () => setIsInRoom(isInRoom));
  await pass();
};

type Routes = { name: string; state?: { routes: Routes } }[];
const describeRoutes = (routes: Routes): string =>
  routes
    .map(({ name, state }) => (state && name !== "CORE" ? `${name}(${describeRoutes(state.routes)})` : name))
    .join(" > ");
const whereabouts = () => describeRoutes(navigationRef.getRootState()!.routes as Routes);

// Transitions between screens would otherwise go on after a test.
beforeEach(() => jest.useFakeTimers());

beforeEach(async () => {
  jest.clearAllMocks();
  const aDay = "2030-01-01T00:00:00.000Z";
  const userPrivateReadonly = { userId: 7, displayNameUpdatedAt: aDay, avatarUpdatedAt: aDay };
  startTestServer({ currentUser: { id: 7, userPrivateReadonly, userProfileEditable: { userId: 7 } } });
  setLiveStore({ dispatch: () => undefined, getState: () => initialState } as never);
  // Creating the machine starts a read of the phone's storage.
  atoms.get(authServiceMachineAtom);
  await pass();
  sendOnSignedOut();
  setIsInRoom(false);
  onNavigationStateChange(undefined);
});

it("shows the sign-in or the app, depending on `loginStatus`", async () => {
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

it("shows the sign-in without a transition below an unfinished onboarding", async () => {
  const setPermission = (notificationPermissionStatus: PermissionStatus): Change => {
    return ({ appUser }) => ({ appUser: { ...appUser, notificationPermissionStatus } });
  };
  const { change } = await start(signedIn, setPermission("UNDETERMINED"));
  await act(async () => atoms.set(loginFlowMachineAtom, { type: "onOnboardingNotifications" }));
  expect([whereabouts(), navigationRef.getCurrentOptions()]).toEqual([
    "LOGIN_V2",
    expect.objectContaining({ animation: "none" }),
  ]);
  await change(setPermission("AUTHORIZED"));
  await pass(1000);
  expect(whereabouts()).toBe("TOP_LEVEL(CORE)");
});

it("goes back with the phone's back button, which never closes the app", async () => {
  await start(signedIn);
  await act(async () => navigate("SETTINGS", {}));
  const exitApp = jest.spyOn(BackHandler, "exitApp").mockReturnValue();
  const press = () => act(async () => DeviceEventEmitter.emit("hardwareBackPress"));
  expect(whereabouts()).toBe("TOP_LEVEL(CORE > SETTINGS)");
  for (const _ of [1, 2]) {
    await press();
    expect(whereabouts()).toBe("TOP_LEVEL(CORE)");
  }
  expect(exitApp).not.toHaveBeenCalled();
});

it("reports each new screen except the first to analytics", async () => {
  await start(signedIn);
  expect(logScreenView).not.toHaveBeenCalled();
  await act(async () => navigate("SETTINGS", {}));
  await act(async () => navigate("SETTINGS", {}));
  expect(jest.mocked(logScreenView).mock.calls).toEqual([
    [{ screenName: "SETTINGS", screenClass: "SETTINGS" }],
  ]);
});

describe("a room", () => {
  it("opens above everything, closes the pop-ups below it, and closes the screens above it when it ends", async () => {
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

  it("keeps the pop-up open that says why the room has ended", async () => {
    await start(signedIn);
    await setInRoom(true);
    await act(async () => navigate("ABOUT_POP_UP", {}));
    expect(whereabouts()).toBe("TOP_LEVEL(CORE) > ROOM(VOICE_CHAT > ABOUT_POP_UP)");
    await setInRoom(false);
    expect(whereabouts()).toBe("TOP_LEVEL(CORE > ABOUT_POP_UP)");
  });

  it("that began before the sign-in was over shows right after it", async () => {
    await setInRoom(true);
    const { change } = await start();
    expect(whereabouts()).toBe("LOGIN_V2");
    await change(signedIn);
    expect(whereabouts()).toBe("TOP_LEVEL(CORE) > ROOM(VOICE_CHAT)");
  });

  it.each([
    ["ended", true, "TOP_LEVEL(CORE)"],
    ["began", false, "TOP_LEVEL(CORE) > ROOM(VOICE_CHAT)"],
  ])("that %s during maintenance is shown correctly afterwards", async (_, wasInRoom, afterwards) => {
    const { change } = await start(signedIn);
    await setInRoom(wasInRoom);
    await change(lock({ isGlobalMaintenance: true }));
    expect(navigationRef.isReady()).toBe(false);
    await setInRoom(!wasInRoom);
    await change(lock({ isGlobalMaintenance: false }));
    expect(whereabouts()).toBe(afterwards);
  });
});

it("leaves tabs and room open when a tab is locked, and under maintenance the way out of the room", async () => {
  const { change } = await start(signedIn, lock({ games: "MAINTENANCE" }));
  expect(whereabouts()).toBe("TOP_LEVEL(CORE)");
  await setInRoom(true);
  expect(whereabouts()).toBe("TOP_LEVEL(CORE) > ROOM(VOICE_CHAT)");
  await change(lock({ isGlobalMaintenance: true }));
  expect([navigationRef.isReady(), screen.queryAllByText("Plio will be back soon!").length]).toEqual([
    false,
    1,
  ]);

  actions = [];
  await userEvent.press(screen.getByText("Leave Room"));
  expect(steps()).toEqual(["room/endRoom"]);
  await setInRoom(false);
  expect(screen.queryByText("Leave Room")).toBeNull();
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
  expect([await asked(29_000), await asked(1000), await asked(30_000)]).toEqual([
    [],
    ["locks/pollServer"],
    ["locks/pollServer"],
  ]);
  await change(({ appUser }) => ({ appUser: { ...appUser, loginStatus: "LOGGED_OUT" } }));
  expect(await asked(30_000)).toEqual(["locks/publicPollServer"]);
  await change(lock({ isGlobalMaintenance: false }));
  expect(await asked(60_000)).toEqual([]);
});

it("draws everything again in another language, once its texts have loaded", async () => {
  const { change } = await start(signedIn);
  await act(async () => navigate("SETTINGS", {}));
  const { setLanguage } = languages;
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => (arrive = resolve));
  jest
    .spyOn(languages, "setLanguage")
    .mockImplementationOnce((code) => arrival.then(() => setLanguage(code)));
  const shown = () => ["Log out", "Cerrar sesión"].filter((text) => screen.queryByText(text));
  await change(({ persistedAcrossUpdates }) => ({
    persistedAcrossUpdates: { ...persistedAcrossUpdates, chosenPrimaryLanguage: spanishId },
  }));
  expect(shown()).toEqual(["Log out"]);
  arrive();
  await pass();
  expect([shown(), whereabouts()]).toEqual([["Cerrar sesión"], "TOP_LEVEL(CORE > SETTINGS)"]);
});

it("keeps the previous language if the chosen one does not load", async () => {
  jest.spyOn(languages, "setLanguage").mockRejectedValueOnce(new Error("offline"));
  await start(signedIn);
  expect(whereabouts()).toBe("TOP_LEVEL(CORE)");
});
