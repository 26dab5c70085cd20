/*
 * Checks how the keyboard's state in the store turns into bottom padding, and when a tap closes
 * the keyboard. Each test builds its own store and providers with `phone` and renders inside that
 * `wrapper`. The tests of height and padding then drive the store through `setKeyboard`, and
 * `padding` reads the outcome from the rendered styles.
 */
import { act, fireEvent, render, renderHook, screen } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { Text, View } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider } from "react-redux";
import { Pressable } from "@/components/touch/touchables";
import { legacy_createStore } from "redux";
import { BOTTOM_TABS_HEIGHT } from "../tokens/headerSizes";
import { dismissKeyboard } from "@/platform/keyboard";
import { initialState, type State } from "@/store/initialState";
import { PlioKeyboardAvoidingView } from "./PlioKeyboardAvoidingView";
import { useKeyboardState } from "./useKeyboardState";

// The dismiss area gets this same mock, so its calls can be counted here.
jest.mock("@/platform/keyboard", () => ({ dismissKeyboard: jest.fn() }));

const BOTTOM_INSET = 20;
/**
 * With initial metrics the provider knows the insets at once and renders its children without
 * waiting for a native measurement.
 */
const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, left: 0, right: 0, bottom: BOTTOM_INSET },
};

/** `setKeyboard` opens the keyboard at a height; 0 closes it. */
const phone = () => {
  const store = legacy_createStore(
    (state: State = initialState, action: { type: string; height?: number }) => {
      // Redux's own first action has no height and so yields the initial state; a height of 0
      // passes on, since only `undefined` stops here.
      if (action.height === undefined) return state;
      const { device, persistedAcrossUpdates } = state;
      // Closing sends 0, which hides the keyboard but leaves the last height alone: after 310 and
      // then 0, the store still holds 310.
      return {
        ...state,
        device: { ...device, isKeyboardVisible: action.height > 0 },
        persistedAcrossUpdates: {
          ...persistedAcrossUpdates,
          deviceKeyboardLastHeight: action.height || persistedAcrossUpdates.deviceKeyboardLastHeight,
        },
      };
    },
  );
  return {
    wrapper: ({ children }: { children: ReactNode }) => (
      <Provider store={store}>
        <SafeAreaProvider initialMetrics={metrics}>{children}</SafeAreaProvider>
      </Provider>
    ),
    setKeyboard: (height: number) => act(() => void store.dispatch({ type: "keyboard", height })),
  };
};

beforeEach(() => jest.useFakeTimers());

it("the keyboard's height is a default until it has shown once, and then the last known one", () => {
  const { wrapper, setKeyboard } = phone();
  const { result } = renderHook(useKeyboardState, { wrapper });
  expect(result.current).toEqual({ isKeyboardShown: false, keyboardHeight: 250 });
  setKeyboard(310);
  setKeyboard(0);
  expect(result.current).toEqual({ isKeyboardShown: false, keyboardHeight: 310 });
});

const padding = () => {
  const container = screen.getByTestId("field").parent?.parent;
  // Merges the nested style list in order, so later styles win as they do on screen. While no room
  // is made, the padding's entry is `false`, gets filtered out and counts as 0.
  return Object.assign({}, ...[container?.props.style].flat(9).filter(Boolean)).paddingBottom ?? 0;
};

const field = <View testID="field" />;

it("a screen above the tabs makes room for the rest of the keyboard while it shows", () => {
  const { wrapper, setKeyboard } = phone();
  render(<PlioKeyboardAvoidingView bottomTabsVisible>{field}</PlioKeyboardAvoidingView>, { wrapper });
  expect(padding()).toBe(0);
  setKeyboard(310);
  // The tab bar, bottom inset included, already takes up part of the 310, so only the rest is
  // padded.
  expect(padding()).toBe(310 - BOTTOM_TABS_HEIGHT - BOTTOM_INSET);
  setKeyboard(0);
  expect(padding()).toBe(0);
});

it("a screen that opens with the keyboard starts with its room, and then follows it", () => {
  const { wrapper, setKeyboard } = phone();
  // Only the Android variant acts on `autoFocus`, so this test relies on a platform other than
  // iOS.
  render(<PlioKeyboardAvoidingView autoFocus>{field}</PlioKeyboardAvoidingView>, { wrapper });
  // The keyboard has not shown yet, so the room is the default height.
  expect(padding()).toBe(250);
  setKeyboard(310);
  expect(padding()).toBe(310);
  setKeyboard(0);
  // The wait for the keyboard ended with the first drawing, so closing leaves no padding behind.
  expect(padding()).toBe(0);
});

it("a tap beside the controls closes the keyboard, a tap on one does not", () => {
  const { wrapper } = phone();
  render(
    <PlioKeyboardAvoidingView>
      <Text>beside</Text>
      <Pressable onPress={() => undefined}>
        <Text>button</Text>
      </Pressable>
    </PlioKeyboardAvoidingView>,
    { wrapper },
  );
  // The press goes to the nearest handler, the button's own, and does not reach the area around
  // it.
  fireEvent.press(screen.getByText("button"));
  expect(dismissKeyboard).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText("beside"));
  expect(dismissKeyboard).toHaveBeenCalledTimes(1);
});
