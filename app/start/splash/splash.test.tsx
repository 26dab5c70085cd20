import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import type { PrimitiveAtom } from "jotai";
import { Image, View } from "react-native";
import { Provider as StoreProvider } from "react-redux";
import { createStore } from "redux";
import type { LogAnythingAction } from "@/logging/logAnything";
import { appStateAtom } from "@/atoms/appStateAtom";
import { currentTabLoadedAtom } from "@/routes/currentTabAtom";
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import { store as atoms } from "@/atoms/atomStore";
import { initialState } from "@/store/initialState";
import type { State } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { activateLanguage, addLanguage } from "@/translation/activeLanguage";
import { isApplyingOtaUpdateAtom } from "@/updates/otaUpdate";
import { AnimatedSplashScreen } from "./AnimatedSplashScreen";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
jest.mock("@/routes/currentTabAtom", () => ({ currentTabLoadedAtom: require("jotai").atom(false) }));
jest.mock("@/updates/otaUpdate", () => {
  const { atom, useAtomValue } = require("jotai");
  const isApplyingOtaUpdateAtom = atom(false);
  return { isApplyingOtaUpdateAtom, useIsApplyingOtaUpdate: () => useAtomValue(isApplyingOtaUpdateAtom) };
});

const changeable = (flag: unknown) => flag as PrimitiveAtom<boolean>;
const isTabLoaded = changeable(currentTabLoadedAtom);
const isUpdating = changeable(isApplyingOtaUpdateAtom);

let records: LogAnythingAction[];
let setAppLoading: (status: State["appLoading"]["status"]) => void;

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const isShown = () => screen.UNSAFE_queryAllByType(Image).length > 0;

const takeOver = async () => {
  const [logo] = screen.UNSAFE_getAllByType(Image);
  if (!logo) throw new Error("No logo is shown");
  fireEvent(logo, "loadEnd");
  for (const view of screen.UNSAFE_getAllByType(View)) if (view.props.onLayout) fireEvent(view, "layout");
  await pass(0);
};

const getReady = async () => {
  await takeOver();
  act(() => {
    atoms.set(isTabLoaded, true);
    setAppLoading("READY");
  });
};

const recordsNamed = (msg: string) =>
  records
    .map(({ category, logPayload }) => ({ category, ...logPayload }))
    .filter((record) => record.msg === msg);

beforeEach(() => {
  jest.useFakeTimers();
  setIsInRoom(false);
  for (const flag of [isTabLoaded, isUpdating]) atoms.set(flag, false);
  atoms.set(appStateAtom, "active");
  records = [];
  const store = createStore(
    (state: State = initialState, action: { type: string; status?: "LOADING" | "READY" }) =>
      action.status ? { ...state, appLoading: { status: action.status } } : state,
  );
  setAppLoading = (status) => void store.dispatch({ type: "test", status });
  setLiveStore({
    getState: store.getState,
    subscribe: store.subscribe,
    dispatch: (action) => records.push(action as LogAnythingAction),
  });
  render(
    <AtomProvider store={atoms}>
      <StoreProvider store={store}>
        <AnimatedSplashScreen />
      </StoreProvider>
    </AtomProvider>,
  );
});

it("fades out once it has replaced the launch screen, the tab is known and the app is ready", async () => {
  await pass(500);
  await takeOver();
  act(() => atoms.set(isTabLoaded, true));
  expect(isShown()).toBe(true);
  act(() => setAppLoading("READY"));
  await pass(300);
  expect(isShown()).toBe(false);
  expect(recordsNamed("Hiding Splash Screen")).toEqual([
    expect.objectContaining({
      category: "INFO",
      info: { displayedForMs: expect.any(Number), appState: "active", isUserStatusInRoom: false },
    }),
  ]);
  await pass(20_000);
  expect(recordsNamed("Force Hiding Splash Screen")).toEqual([]);
});

it("goes away if loading hangs", async () => {
  await pass(6000);
  await takeOver();
  await pass(9999);
  expect(isShown()).toBe(true);
  await pass(1);
  expect(isShown()).toBe(false);
  expect(recordsNamed("Force Hiding Splash Screen")).toEqual([
    expect.objectContaining({
      category: "UNKNOWN_EVENT",
      err: "Splash Screen waiting for too long",
      info: expect.objectContaining({ timeoutMs: 10_000, splashScreenDone: true, isAppReady: false }),
    }),
  ]);
});

it("goes away at once when the user is in a room", async () => {
  await pass(300);
  act(() => setIsInRoom(true));
  expect(isShown()).toBe(false);
  expect(recordsNamed("Hiding Splash Screen").map(({ info }) => info)).toEqual([
    expect.objectContaining({ isUserStatusInRoom: false }),
    expect.objectContaining({ isUserStatusInRoom: true }),
  ]);
});

it("comes back for an update and stays as long as it takes", async () => {
  await getReady();
  await pass(300);
  expect(isShown()).toBe(false);

  act(() => atoms.set(isUpdating, true));
  await takeOver();
  await pass(60_000);
  expect(isShown()).toBe(true);
  expect(recordsNamed("Force Hiding Splash Screen")).toEqual([]);

  // There was no new version after all.
  act(() => atoms.set(isUpdating, false));
  await pass(500);
  expect(isShown()).toBe(false);
});

it("does not log its time if the app was in the background meanwhile", async () => {
  act(() => atoms.set(appStateAtom, "background"));
  act(() => atoms.set(appStateAtom, "active"));
  await getReady();
  await pass(500);
  expect(isShown()).toBe(false);
  expect(recordsNamed("Hiding Splash Screen")).toEqual([]);
});

it("shows one text after the other, beginning with a random one", async () => {
  jest.spyOn(Math, "random").mockReturnValue(0.95);
  act(() => atoms.set(isUpdating, true));
  await takeOver();
  await pass(3999);
  expect(screen.queryByText(/\w/)).toBeNull();
  await pass(1);
  screen.getByText("activating fun times");
  await pass(4000);
  screen.getByText("powering up");
  // The texts in the user's language arrive while the app starts.
  addLanguage({
    code: "es",
    messages: { "crawling dungeon": "explorando mazmorras" },
    plurals: () => "other",
  });
  activateLanguage("es");
  await pass(4000);
  screen.getByText("explorando mazmorras");
});
