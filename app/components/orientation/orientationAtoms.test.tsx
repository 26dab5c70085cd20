/*
 * Checks the orientation hooks together with the real atoms: first that a screen asks for
 * landscape and gives it back, then which padding content gets on each platform. The hooks and the
 * tests share the app's store, so a value set by one is seen by the other.
 */
import { act, renderHook } from "@testing-library/react-native";
import { rel } from "@/components/tokens/sizes";
import { platform } from "@/platform/platform";
import { store } from "@/atoms/atomStore";
import { Provider } from "jotai";
import { createElement, type ReactNode } from "react";
import { orientationLockAtom, orientationLockDesiredAtom } from "./orientationAtoms";
import { useOrientationAwareHorizontalPadding } from "./useOrientationAwareHorizontalPadding";
import { useOrientationLockSwitcher } from "./useOrientationLockSwitcher";

/**
 * Without this provider's `store`, nothing would tie the hooks to the store that the tests read.
 */
const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store }, children);

// The timer that ends a turn must not outlive a test.
beforeEach(() => jest.useFakeTimers());

it("a game's screen turns the phone, comes to the front and leaves it upright", () => {
  const navigation = { setOptions: jest.fn(), navigate: jest.fn() };
  // The first effects still run with "portrait"; setting the atom then renders again with
  // "landscape". The expectations therefore look at the last call.
  const screen = renderHook(() => useOrientationLockSwitcher(navigation, "landscape"), { wrapper });
  expect(store.get(orientationLockDesiredAtom)).toBe("landscape");
  expect(navigation.setOptions).toHaveBeenLastCalledWith({ orientation: "landscape" });
  expect(navigation.navigate).toHaveBeenLastCalledWith("VOICE_CHAT", undefined, { pop: true });
  screen.unmount();
  expect(store.get(orientationLockDesiredAtom)).toBe("portrait");
  expect(navigation.setOptions).toHaveBeenLastCalledWith({ orientation: "portrait" });
});

it.each([
  ["ios", rel(59)],
  ["android", rel(16)],
] as const)("on %s content keeps %d points from the left in landscape", (os, paddingLeft) => {
  // Has to come before the atom changes: `orientationAtom` reads the platform while it computes,
  // and a later change of platform would not make it compute again.
  platform.OS = os;
  act(() => store.set(orientationLockAtom, "LANDSCAPE-LEFT"));
  const { result } = renderHook(() => useOrientationAwareHorizontalPadding(), { wrapper });
  expect(result.current.horizontalPaddingStyle).toEqual({ paddingLeft, paddingRight: rel(16) });
  // Back to portrait, so that the next case starts from the same state.
  act(() => store.set(orientationLockAtom, "PORTRAIT"));
  platform.OS = "android";
});
