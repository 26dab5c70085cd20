/*
 * Taps through the flags screen against the real store and checks which overrides remain.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "jotai";
import { store } from "@/atoms/atomStore";
import { overrideFlagsAtom, remoteFlagsAtom } from "@/config/flags/dynamicFlags";
import { FlagsScreen } from "./FlagsScreen";

it("a tap overrides a flag on this phone, a second one removes the override", () => {
  // A string value makes the row of questsBackend impossible to press.
  store.set(remoteFlagsAtom, { questsBackend: "half" });
  render(
    <Provider store={store}>
      <FlagsScreen />
    </Provider>,
  );
  // Matches camel-case flag names but not button labels, which start with a capital.
  const names = screen.getAllByText(/^[a-z]+[A-Z]/);
  expect(names[0]).toBe(screen.getByText("newSounds"));
  expect(names.at(-1)).toBe(screen.getByText("animatedAllLayout"));

  const press = (label: string) => fireEvent.press(screen.getByText(label));
  press("newSounds");
  press("gemsForMatching");
  expect(store.get(overrideFlagsAtom)).toEqual({ newSounds: false, gemsForMatching: true });
  press("newSounds");
  press("questsBackend");
  // The second tap on newSounds dropped its entry, and the tap on questsBackend changed nothing.
  expect(store.get(overrideFlagsAtom)).toEqual({ gemsForMatching: true });

  expect(screen.queryByText("override")).toBeNull();
  press("Show Details");
  // One override is left, so one row has that line.
  expect(screen.getAllByText("override")).toHaveLength(1);
  press("Reset All Overrides");
  expect(store.get(overrideFlagsAtom)).toEqual({});
});
