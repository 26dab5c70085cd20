import { NavigationContext } from "@react-navigation/native";
import { act, renderHook } from "@testing-library/react-native";
import type { ReactElement, ReactNode } from "react";
import { headerHeight, searchHeight } from "@/components/tokens/headerSizes";
import type { HeaderSearch } from "./NavigationHeader";
import { useNavHeaderSearch } from "./useNavHeaderSearch";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
jest.mock("@/routes/navigationService", () => ({ goBack: jest.fn() }));

type Options = { headerTitle?: string; header: (props: object) => ReactElement<{ search?: HeaderSearch }> };

const open = (options?: Parameters<typeof useNavHeaderSearch>[1]) => {
  let shown: Options;
  const listeners: Record<string, (event: object) => void> = {};
  const navigation = {
    goBack: jest.fn(),
    setOptions: (given: object) => {
      shown = { ...shown, ...given };
    },
    addListener: (name: string, listener: (event: object) => void) => {
      listeners[name] = listener;
      return () => delete listeners[name];
    },
  };
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext.Provider value={navigation as never}>{children}</NavigationContext.Provider>
  );
  const { result } = renderHook(() => useNavHeaderSearch(navigation as never, options), { wrapper });
  return {
    result,
    navigation,
    listeners,
    /** The props of the header's search field. */
    search: () => shown.header({}).props.search,
    title: () => shown.headerTitle,
  };
};

it("collapses the title while the user searches, and shows it again on Cancel", () => {
  const { result, search } = open();
  const isFolded = () => result.current.navHeaderContentCollapsed;
  expect([isFolded(), result.current.listTopOffset]).toEqual([false, headerHeight + searchHeight]);

  act(() => search()!.onFocus());
  expect([isFolded(), result.current.listTopOffset]).toEqual([true, headerHeight]);
  act(() => search()!.onChangeText("  "));
  act(() => search()!.onBlur());
  expect(isFolded()).toBe(false);
  act(() => search()!.onChangeText("ludo"));
  expect([isFolded(), result.current.searchText, search()!.searchText]).toEqual([true, "ludo", "ludo"]);

  act(() => search()!.onCancel());
  expect([isFolded(), result.current.searchText]).toEqual([false, ""]);
});

it("focuses the field once a search screen has opened, and closes the screen on Cancel", () => {
  const { listeners, navigation, search, title } = open({ autoFocus: true, title: "New chat" });
  const focus = jest.fn();
  search()!.inputRef.current = { focus } as never;
  act(() => listeners.transitionEnd!({ data: { closing: true } }));
  expect(focus).not.toHaveBeenCalled();
  act(() => listeners.transitionEnd!({ data: { closing: false } }));
  expect(focus).toHaveBeenCalledTimes(1);
  expect(listeners.transitionEnd).toBeUndefined();

  expect([title(), search()!.showBackArrow]).toEqual(["New chat", true]);
  act(() => search()!.onCancel());
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

it("has no search row where there is nothing to search", () => {
  const { result, search } = open({ disabled: true });
  expect([search(), result.current.listTopOffset]).toEqual([undefined, headerHeight]);
});
