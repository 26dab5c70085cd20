/*
 * Checks how the pop-up closes, when it accepts touches, and how it lays out a button's label.
 * Callbacks and the mocked `closeRoute` write their names into one list, so a test can compare
 * both what ran and in which order. Fake timers let the tests stop one millisecond before a change
 * is due.
 */
import { NavigationRouteContext } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import { StyleSheet } from "react-native";
import { store as atoms } from "@/atoms/atomStore";
import { nativeAssets } from "@/components/images/nativeAssets";
import { orientationLockAtom } from "@/components/orientation/orientationAtoms";
import { closeRoute } from "@/routes/navigationService";
import { CorePopUp, type CorePopUpProps } from "./CorePopUp";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
jest.mock(
  "react-native-safe-area-context",
  () => require("react-native-safe-area-context/jest/mock").default,
);
// Jest lifts this call above the imports, and its factory may not use variables such as `note`. So
// the mock starts empty and gets its behaviour in `beforeEach`.
jest.mock("@/routes/navigationService", () => ({ closeRoute: jest.fn() }));

const calls: string[] = [];
/**
 * Returns a function and records nothing until that is called, so `note("leave")` can be passed as
 * a handler.
 */
const note = (name: string) => () => void calls.push(name);
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/**
 * The route's key is "card", which is why closing it is recorded as "close card".
 */
const show = (props: CorePopUpProps) =>
  render(<CorePopUp heading="Leave?" {...props} />, {
    wrapper: ({ children }) => (
      <AtomProvider store={atoms}>
        <NavigationRouteContext value={{ key: "card", name: "CARD" }}>{children}</NavigationRouteContext>
      </AtomProvider>
    ),
  });
const press = (label: string) => fireEvent.press(screen.getByText(label));

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, because the recorders hold on to this very array.
  calls.length = 0;
  jest
    .mocked(closeRoute)
    .mockReset()
    .mockImplementation((key) => note(`close ${key}`)());
});

const leave = { type: "primary", variant: "danger", label: "Leave", onPress: note("leave") } as const;

it("slides out, closes its route, and only then runs the button's action", () => {
  show({ buttons: [leave] });
  press("Leave");
  expect(screen.queryByText("Leave?")).toBeNull();
  // 199 ms and then 1 ms pin the delay to exactly 200 ms.
  pass(199);
  expect(calls).toEqual([]);
  pass(1);
  expect(calls).toEqual(["close card", "leave"]);
});

it("stays open for a button that says so", () => {
  show({ buttons: [{ ...leave, noAutoClose: true }] });
  press("Leave");
  expect(calls).toEqual(["leave"]);
  pass(1000);
  expect(screen.getByText("Leave?")).toBeTruthy();
});

it("is closed once by its cross", () => {
  show({ onClose: note("close"), buttons: [leave] });
  const cross = screen.getByLabelText("Close");
  fireEvent.press(cross);
  // The second touch comes while the pop-up is closing and must not add another "close". The
  // route's own closing is not recorded either: `onClose` takes its place.
  fireEvent.press(cross);
  pass(1000);
  expect(calls).toEqual(["close"]);
});

it("is closed by a touch beside the card, unless it cannot be dismissed", () => {
  const touchBesideCard = () => fireEvent.press(screen.getByTestId("besideCard"));
  show({ onClose: note("close"), noDismiss: true, image: nativeAssets.artPopupImagesWarning });
  expect(screen.queryByLabelText("Close")).toBeNull();
  touchBesideCard();
  pass(1000);
  expect(calls).toEqual([]);
  // Without `noDismiss`, the same touch now closes the pop-up, which shows that the prop alone
  // held it back.
  screen.rerender(<CorePopUp heading="Leave?" onClose={note("close")} />);
  touchBesideCard();
  pass(200);
  expect(calls).toEqual(["close"]);
});

it("ignores touches until it has stopped moving, but takes keys at once", () => {
  show({ buttons: [{ ...leave, noAutoClose: true }] });
  pass(399);
  expect(screen.queryByTestId("untouchable")).toBeTruthy();
  // Pressed at 399 ms, while the view that blocks touches is still there, as a key could do.
  press("Leave");
  expect(calls).toEqual(["leave"]);
  pass(1);
  expect(screen.queryByTestId("untouchable")).toBeNull();
});

it("keeps room for the check mark beside the label in landscape", () => {
  atoms.set(orientationLockAtom, "LANDSCAPE-LEFT");
  const speaker = { type: "primary", variant: "default", label: "Speaker", checkmark: true } as const;
  show({ buttons: [speaker] });
  const { marginHorizontal, marginRight } = StyleSheet.flatten(screen.getByText("Speaker").props.style);
  // The store outlives the test, so portrait is restored before the check, which may throw.
  act(() => atoms.set(orientationLockAtom, "PORTRAIT"));
  // `??` keeps a `marginRight` of 0, so a label with the narrow style would fail here instead of
  // falling back to `marginHorizontal`.
  expect(marginRight ?? marginHorizontal).toBeGreaterThan(0);
});
