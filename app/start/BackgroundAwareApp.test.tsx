/*
 * Starts the wrapper on a given platform and in a given app state, and looks for the text that
 * stands in for the app. `start` sets the platform, the state and the store before it draws, and
 * `change` then plays a later move between app states. Platform and room are shared between tests,
 * so they are put back after each one.
 */
import { act, render, screen } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import { Provider as StoreProvider } from "react-redux";
import { createStore } from "redux";
import { platform } from "@/platform/platform";
import type { PlatformName } from "@/platform/platform";
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import { store as atoms } from "@/atoms/atomStore";
import { initialState } from "@/store/initialState";
import type { State } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { BackgroundAwareApp } from "./BackgroundAwareApp";

/**
 * Jest moves `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the names begin with `mock`.
 */
let mockAppState = "active";
const mockListeners = new Set<(state: string) => void>();
jest.mock("@/platform/appState", () => ({
  getAppState: () => mockAppState,
  onAppStateChange: (listener: (state: string) => void) => {
    mockListeners.add(listener);
    return () => mockListeners.delete(listener);
  },
}));
jest.mock("./AppRouterWithProviders", () => {
  // Required in here because the factory may not refer to an import of the file.
  const { Text } = require("react-native");
  return { AppRouterWithProviders: () => <Text>the app</Text> };
});
jest.mock("@/devTools/inlineRequireCatalogue", () => {
  const { Text } = require("react-native");
  return { inlineRequireCatalogue: () => <Text>the catalogue</Text> };
});

const change = (appState: string) =>
  act(() => {
    // Set before the listeners run, so that one which calls `getAppState` gets the same answer as
    // its argument.
    mockAppState = appState;
    for (const listener of mockListeners) listener(appState);
  });

const start = async (OS: PlatformName, appState: string, state: Partial<State> = {}) => {
  platform.OS = OS;
  mockAppState = appState;
  // The start state is the default value, which Redux uses because its first action comes with no
  // state.
  const store = createStore((current: State = { ...initialState, ...state }, { type }: { type: string }) => {
    // The mode can only be turned off this way; a test turns it on through `state`.
    if (type === "dev/setCatalogueMode") return { ...current, catalogueMode: false };
    return type === "device/setIsUIRendered"
      ? { ...current, device: { ...current.device, isUIRendered: true } }
      : current;
  });
  setLiveStore(store);
  render(
    <StoreProvider store={store}>
      <AtomProvider store={atoms}>
        <BackgroundAwareApp />
      </AtomProvider>
    </StoreProvider>,
  );
  // Waits until the signed-in user has been read from the device.
  await act(async () => {});
};
const isShown = () => screen.queryByText("the app") !== null;

afterEach(() => {
  platform.OS = "android";
  setIsInRoom(false);
});

it.each([
  ["android", "background", true],
  ["android", "active", true],
  ["ios", "active", true],
  ["ios", "inactive", true],
  ["ios", "background", false],
] as const)("a start on %s in the state %s draws the app: %j", async (OS, appState, draws) => {
  await start(OS, appState);
  expect(isShown()).toBe(draws);
});

it("an app that was started by a call is drawn once the user opens it or enters a room", async () => {
  await start("ios", "background");
  // Not enough after a start in the background, although a start that is inactive from the
  // beginning does draw the app.
  change("inactive");
  expect(isShown()).toBe(false);
  change("active");
  expect(isShown()).toBe(true);
  // Once drawn, the app stays when it goes to the background again.
  change("background");
  expect(isShown()).toBe(true);
  // The next `start` renders a second tree, and this one must not answer for it.
  screen.unmount();

  await start("ios", "background");
  // The app state is still "background" here, so the room alone causes the drawing.
  act(() => setIsInRoom(true));
  expect(isShown()).toBe(true);
});

it("the component catalogue replaces the app until the user is in a room", async () => {
  await start("android", "active", { catalogueMode: true });
  expect(isShown()).toBe(false);
  screen.getByText("the catalogue");
  act(() => setIsInRoom(true));
  expect(isShown()).toBe(true);
});
