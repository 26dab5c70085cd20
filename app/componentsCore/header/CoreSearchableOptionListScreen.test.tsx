/*
 * Tests when a tap in the option list becomes a choice. Fake timers step through the delay to the
 * millisecond. `open` renders the list with English selected and returns two helpers: one reads
 * the labels reported so far, the other renders the list again with another selected key, as a
 * change from outside would.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { CoreSearchableOptionListScreen } from "./CoreSearchableOptionListScreen";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
jest.mock("@react-navigation/native", () => ({ useNavigation: jest.fn() }));
// With an empty search text, the rows do not depend on the header.
jest.mock("./useNavHeaderSearch", () => ({
  useNavHeaderSearch: () => ({ searchText: "", listTopOffsetStyle: {} }),
}));

const sections = [
  { key: "all", data: ["English", "Dansk", "Suomi"].map((label) => ({ key: label, label })) },
];

/**
 * The provider draws its children only once it knows the insets, which no native side reports in a
 * test.
 */
const initialMetrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

const open = () => {
  const onSelectItem = jest.fn();
  const listWith = (selectedItemKey: string) => (
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <CoreSearchableOptionListScreen
        selectedItemKey={selectedItemKey}
        sections={sections}
        onSelectItem={onSelectItem}
      />
    </SafeAreaProvider>
  );
  render(listWith("English"));
  return {
    chosen: () => onSelectItem.mock.calls.map(([{ label }]) => label),
    select: (key: string) => screen.rerender(listWith(key)),
  };
};

const tap = (label: string) => fireEvent.press(screen.getByText(label));
/**
 * `act` lets React apply the updates that the timers cause before the next check.
 */
const wait = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => jest.useFakeTimers());

it("chooses a row once the user has tapped no other for a moment", () => {
  const { chosen } = open();
  tap("Dansk");
  wait(399);
  tap("Suomi");
  // 798 ms have passed since the first tap but only 399 since the second, which restarted the
  // delay.
  wait(399);
  expect(chosen()).toEqual([]);
  wait(1);
  expect(chosen()).toEqual(["Suomi"]);
});

it("chooses nothing when the user goes back to the old choice or leaves", () => {
  const { chosen } = open();
  tap("Dansk");
  // English is still the saved choice, so tapping it cancels the pending one and starts no other.
  tap("English");
  wait(1000);
  tap("Dansk");
  screen.unmount();
  wait(1000);
  expect(chosen()).toEqual([]);
});

it("does not undo a choice made on another phone", () => {
  const { chosen, select } = open();
  // Only the prop changes and nothing was tapped, so the list must follow it without reporting a
  // choice.
  select("Dansk");
  wait(1000);
  expect(chosen()).toEqual([]);
  expect(screen.getByRole("radio", { name: "Dansk", checked: true })).toBeTruthy();
});
