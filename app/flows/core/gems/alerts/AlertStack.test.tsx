/*
 * Tests the alert stack through what a user can see, press or hear. Alerts are raised in the app's
 * shared atom store, while a small redux store plays the part of navigation and decides whether
 * the tabs are in front. Fake timers let the tests step through the delays of rewards. The gem
 * flight is mocked, so a claim shows up as a call and not as an animation.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "jotai";
import type { PropsWithChildren } from "react";
import { AccessibilityInfo } from "react-native";
import { Provider as StoreProvider } from "react-redux";
import { createStore } from "redux";
import { alertsAtom } from "@/alerts/alertsAtom";
import { alertErr, createAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import * as crashReporting from "@/platform/crashReporting";
import { startGemsClaimAnimation } from "../claim/startGemsClaimAnimation";
import { AlertStack } from "./AlertStack";
import { createRewardAlert } from "./createRewardAlert";

// `collectReward` imports this same module, so its claims land in the mock.
jest.mock("../claim/startGemsClaimAnimation", () => ({ startGemsClaimAnimation: jest.fn() }));
// Without the real balance, nothing in the rendered tree registers as a target for the gems, and
// the balance's query is not needed.
jest.mock("../GemsBalance", () => ({ GemsBalance: () => null }));

/**
 * An action with `open` replaces the routes under TOP_LEVEL and logs the user in. Any other, such
 * as the one that redux sends on creation, leaves the state as it is.
 */
const central = createStore((state: State = initialState, { open }: { type: string; open?: string[] }) => {
  const routes = open?.map((name) => ({ name }));
  const appUser = { ...state.appUser, loginStatus: "LOGGED_IN" as const };
  return routes ? { ...state, appUser, navigation: [{ name: "TOP_LEVEL", state: { routes } }] } : state;
});
/** The uppermost screen is the last one. */
const open = (...names: string[]) => act(() => void central.dispatch({ type: "", open: names }));

const wrapper = ({ children }: PropsWithChildren) => (
  <StoreProvider store={central}>
    <Provider store={store}>{children}</Provider>
  </StoreProvider>
);

beforeEach(() => {
  jest.useFakeTimers();
  open("CORE");
});
// The atom store outlives the rendered tree, so alerts left in it would show up in the next test.
afterEach(() => {
  store.set(alertsAtom, []);
});

it("shows only the newest alert in full, and the one before it when that is dismissed", () => {
  render(<AlertStack />, { wrapper });
  act(() => ["first", "second", "third", "fourth"].forEach((body) => alertErr(body)));
  expect(screen.queryByText("first", { includeHiddenElements: true })).toBeNull();

  // `getByText` throws on more than one match, so the pattern /./ also proves that no other text
  // is exposed. Older alerts are drawn but hidden from it.
  expect(screen.getByText(/./)).toHaveTextContent("fourth");
  expect(jest.mocked(AccessibilityInfo.announceForAccessibility).mock.lastCall).toEqual(["fourth"]);
  fireEvent.press(screen.getByLabelText("Dismiss"));
  expect(screen.getByText(/./)).toHaveTextContent("third");
  // With "fourth" gone, "first" is among the last three again and is drawn, though still hidden.
  expect(screen.getByText("first", { includeHiddenElements: true })).toBeTruthy();
});

// The larger of the sideways and the upward distance must beat both the threshold and the downward
// distance. In the last row that is 30 against 90, so the stack does not take the gesture.
it.each([
  ["up dismisses an alert", { dx: 5, dy: -40 }, true],
  ["to a side dismisses an alert", { dx: -40, dy: 5 }, true],
  ["down does not, even if the thumb drifts to a side", { dx: 30, dy: 90 }, false],
])("a swipe %s", (_, { dx, dy }, goes) => {
  render(<AlertStack />, { wrapper });
  act(() => void createAlert({ mode: "DEFAULT", body: "Hi" }));
  // PanResponder works out `dx` and `dy` from the touch history, so one touch moves from 0, 0 to
  // the wanted distance. The time stamps are 1 because it skips moves up to the time it has
  // already counted, which starts at 0.
  const touch = { previousPageX: 0, previousPageY: 0, currentPageX: dx, currentPageY: dy };
  const touchHistory = {
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: 1,
    touchBank: [{ ...touch, touchActive: true, currentTimeStamp: 1 }],
  };
  // The root is the stack's own view, which carries the pan handlers. As on a device, the grant
  // follows only if the move was claimed.
  const { onMoveShouldSetResponderCapture: isSwipe, onResponderGrant: follow } = screen.root.props;
  act(() => isSwipe({ touchHistory }) && follow({ touchHistory }));
  expect(screen.queryByText("Hi") === null).toBe(goes);
});

it("opens what the push of an alert leads to, and dismisses the alert when it is pressed", () => {
  const dispatch = jest.fn();
  setLiveStore({ dispatch, getState: () => initialState, subscribe: () => () => {} });
  render(<AlertStack />, { wrapper });
  const notificationData = { pushId: "1" };
  act(() => ["plain", "pushed"].forEach((body) => createAlert({ mode: "DEFAULT", body, notificationData })));
  act(() => void createAlert({ mode: "DEFAULT", body: "own" }));
  // From front to back, because only the newest alert can be found. "own" has no notification
  // data, so it must dismiss without dispatching; the single call expected below comes from
  // "pushed".
  for (const body of ["own", "pushed"]) fireEvent.press(screen.getByText(body));
  expect(dispatch.mock.calls).toEqual([
    [{ type: "notification/handleNotificationTap", status: "RUN", notificationData }],
  ]);
  expect(screen.getByText(/./)).toHaveTextContent("plain");
});

it("collects a reward once, and shows the next one after it", async () => {
  const line = jest.spyOn(crashReporting, "logToCrashReport");
  const collected = jest.mocked(startGemsClaimAnimation);
  render(<AlertStack />, { wrapper });
  const raise = (title: string, gems: number) =>
    createRewardAlert({ title, body: "Mia wrote: hi", gems, autoClaim: false });
  act(() => {
    raise("First", 5);
    raise("Second", 7);
  });
  expect([screen.queryByText(/First/) !== null, screen.queryByText(/Second/)]).toEqual([true, null]);

  // The reward below a later alert can still be collected, and is removed afterwards.
  act(() => void alertErr("Oh no"));
  const collect = screen.getByText("Collect", { includeHiddenElements: true });
  // The second press comes while the first is still being worked on, and must not lead to a second
  // claim.
  fireEvent.press(collect);
  fireEvent.press(collect);
  // Has to cover the whole run with no target: 800 + 400 ms before the claim, then the rest of the
  // flight and the pause before dismissal. The async form lets promises settle in between, as each
  // wait is set up only after the one before.
  await act(() => jest.advanceTimersByTimeAsync(3500));
  expect(collected.mock.calls).toEqual([[expect.objectContaining({ gems: 5 })]]);
  expect([screen.queryByText(/First/), screen.queryByText(/Second/) !== null]).toEqual([null, true]);
  // "Second" is logged when it is raised, although it is still waiting its turn. The bodies are
  // left out, and an alert without a title logs its mode alone.
  expect(line.mock.calls.flat()).toEqual(["Alert: REWARD First", "Alert: REWARD Second", "Alert: ERR"]);
});

it("keeps gems to collect for the tabs, where the alert covers no way back", () => {
  render(<AlertStack />, { wrapper });
  const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  const raise = (title: string) => act(() => void createRewardAlert({ title, gems: 5, autoClaim: false }));
  raise("First");
  open("CORE", "MSG");
  raise("Second");
  act(() => void createAlert({ mode: "DEFAULT", body: "Hi" }));
  expect(screen.getByText(/./)).toHaveTextContent("Hi");
  // However long the other screen stays open, the rewards keep waiting.
  pass(60_000);
  open("CORE");
  // Half of the second that the tabs must stay in front. Leaving now clears the timer, so the 1000
  // ms that follow bring nothing up.
  pass(500);
  open("CORE", "MSG");
  pass(1000);
  expect(screen.queryByText(/./)).toBeNull();
  const readLast = () => jest.mocked(AccessibilityInfo.announceForAccessibility).mock.lastCall;
  // An alert is read out when it mounts, so a reward that is held back must not have been
  // announced either.
  expect(readLast()).toEqual(["Hi"]);
  open("CORE");
  pass(1000);
  expect(screen.getByText(/First/)).toBeTruthy();
  expect(readLast()).toEqual(["First"]);
});
