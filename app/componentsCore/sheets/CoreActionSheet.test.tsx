/*
 * Checks the order of closing and acting, the guard against a second tap, and the way into nested
 * lists and back. `calls` records which callbacks ran, in order, and `header` holds the options
 * the sheet set last. The sheet starts its actions with a timer, so fake timers let a test look at
 * the moment between closing and acting.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { CoreActionSheet, type ActionGroup } from "./CoreActionSheet";

// Jest lifts these calls above the imports, so the factory has to load the mock with `require`
// itself.
jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
jest.mock("@/routes/navigationService", () => ({ goBack: jest.fn() }));

const calls: string[] = [];
const note = (name: string) => () => void calls.push(name);

/**
 * One action of each kind: one that closes the sheet first, one that keeps it open and one that
 * opens a nested list.
 */
const actions: ActionGroup = {
  header: "Comment",
  actions: [
    { label: "Reply", onPress: note("reply") },
    { label: "Show original", onPress: note("original"), noAutoClose: true },
    {
      label: "Report",
      nested: { header: "Why?", actions: [{ label: "Spam", onPress: note("spam") }] },
    },
  ],
};

type Header = Parameters<Parameters<typeof CoreActionSheet>[0]["setHeaderOptions"]>[0];
let header: Header;

const sheet = (group = actions) => (
  <CoreActionSheet
    actions={group}
    onClose={note("close")}
    setHeaderOptions={(options) => {
      header = options;
    }}
  />
);
const press = (label: string) => fireEvent.press(screen.getByText(label));
/**
 * No header is rendered here, so this calls `headerLeft` as the navigator would and presses the
 * button through its props. `act` lets the sheet update its header options before the test reads
 * them.
 */
const goUp = () => {
  const back = (header.headerLeft as () => ReactNode)() as { props: { onPress: () => void } };
  act(() => back.props.onPress());
};

beforeEach(() => {
  jest.useFakeTimers();
  calls.length = 0;
});

it("closes before an action runs, unless the action keeps it open", () => {
  render(sheet());
  press("Show original");
  jest.runAllTimers();
  expect(calls).toEqual(["original"]);
  // This press still counts because the action before it kept the sheet open and so did not set
  // the guard.
  press("Reply");
  expect(calls).toEqual(["original", "close"]);
  jest.runAllTimers();
  expect(calls).toEqual(["original", "close", "reply"]);
});

it("ignores a second tap while it closes, which would close the next screen", () => {
  render(sheet());
  press("Reply");
  press("Reply");
  jest.runAllTimers();
  expect(calls).toEqual(["close", "reply"]);
});

it("opens a nested list, and the header's button leads back", () => {
  render(sheet());
  expect(header.headerTitle).toBe("Comment");
  press("Report");
  expect(header.headerTitle).toBe("Why?");
  expect(screen.getByText("Spam")).toBeTruthy();
  expect(screen.queryByText("Reply")).toBeNull();
  goUp();
  expect(header.headerTitle).toBe("Comment");
  expect(screen.getByText("Reply")).toBeTruthy();
});

it("goes back to the first list when its actions change", () => {
  render(sheet());
  press("Report");
  // A new object for the actions is what resets the sheet; `sheet()` without an argument would
  // pass the same one again.
  screen.rerender(sheet({ header: "Game", actions: [{ label: "Share", onPress: note("share") }] }));
  expect(header.headerTitle).toBe("Game");
  expect(screen.getByText("Share")).toBeTruthy();
});
