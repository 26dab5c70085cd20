/*
 * Counts how often the heartbeat hook asks the server, with fake timers and a small store whose
 * reducer counts the polls. It follows one hook through loading, use, background, room and
 * unmounting.
 */
import { act, renderHook } from "@testing-library/react-native";
import type { PropsWithChildren } from "react";
import { Provider } from "react-redux";
import { createStore } from "redux";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { useHeartbeat } from "./useHeartbeat";

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
let mockIsInRoom = false;
jest.mock("@/roomEngine/readModel/userState", () => ({ useIsMatchingOrInRoom: () => mockIsInRoom }));

beforeEach(() => jest.useFakeTimers());

it("asks once when the app is ready, then every 30 s while it is in use", () => {
  let asked = 0;
  const store = createStore((state: State = { ...initialState, appState: "active" }, action: PlainAction) => {
    if (action.type === "locks/pollServer") asked++;
    return { ...state, ...(action.change as Partial<State>) };
  });
  // The hook needs the same store twice: its selectors read from the Provider, while its requests
  // go to the live store.
  setLiveStore(store as never);
  const Wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const { rerender, unmount } = renderHook(useHeartbeat, { wrapper: Wrapper });
  const change = (next: Partial<State>) =>
    act(() => void store.dispatch({ type: "change", change: next } as never));
  // Starts from zero, so the result covers just the given span.
  const count = (ms: number) => {
    asked = 0;
    act(() => jest.advanceTimersByTime(ms));
    return asked;
  };

  expect(count(90_000)).toBe(0);
  asked = 0;
  change({ appLoading: { status: "READY" } });
  expect(asked).toBe(1);
  // Nothing after 29,999 ms, one request at 30,000 and two more in the next 60,000.
  expect([count(29_999), count(1), count(60_000)]).toEqual([0, 1, 2]);

  change({ appState: "background" });
  expect(count(90_000)).toBe(0);
  // In a room the heartbeat goes on in the background. The variable is no React state, so a
  // rerender has to bring it to the hook.
  mockIsInRoom = true;
  rerender({});
  expect([count(29_999), count(1)]).toEqual([0, 1]);
  unmount();
  expect(count(90_000)).toBe(0);
});
