import { act, render } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { createStore } from "redux";
import { alertsAtom } from "@/alerts/alertsAtom";
import { store as atoms } from "@/atoms/atomStore";
import { initialState, type State } from "@/store/initialState";
import { ConnectionNotice } from "./ConnectionNotice";

it("says that the server cannot be reached, after a while and until it answers", () => {
  jest.useFakeTimers();
  const signedIn = (cacheTimestamp: string | null): State => ({
    ...initialState,
    appUser: { ...initialState.appUser, loginStatus: "LOGGED_IN" },
    entityCache: { ...initialState.entityCache, apps: { isFetching: false, cacheTimestamp } },
  });
  const store = createStore(
    (state: State = initialState, action: { type: string; next?: State }) => action.next ?? state,
  );
  const become = (next: State) => act(() => void store.dispatch({ type: "test", next }));
  const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
  const notices = () => atoms.get(alertsAtom).map(({ payload }) => payload.body);

  render(
    <Provider store={store}>
      <ConnectionNotice />
    </Provider>,
  );
  pass(60_000);
  become(signedIn(null));
  pass(4000);
  expect(notices()).toEqual([]);
  pass(60_000);
  expect(notices()).toEqual(["Plio is hard to reach right now. We’ll keep trying."]);
  become(signedIn("2026-01-01"));
  pass(60_000);
  expect(notices()).toEqual([]);
});
