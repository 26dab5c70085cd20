/*
 * Runs the socket listener against fake sockets and a store whose state the test edits directly.
 * Each edit goes through a reducer, so the listener sees a state change and opens, keeps or closes
 * the socket. The one test is a single story: later steps build on the login, token and app state
 * that earlier ones left behind.
 */
import { plainDuck } from "@/ducks/plainDuck";
import { runDucks } from "@/ducks/testing/runDucks";
import { redact } from "@/logging/redact";
import { FakeWebSocket, latest, useFakeWebSockets } from "@/roomEngine/testing/fakeWebSocket";
import type { State } from "@/store/initialState";
import { listenForHalvoSocket } from "./listenForHalvoSocket";

/**
 * Jest lets a mock factory use an outer variable only if its name starts with `mock`. It is read
 * at each call, so the test can flip it midway.
 */
let mockIsMatching = false;
jest.mock("@/roomEngine/facade/getPeerConnectionManager", () => ({
  getPeerConnectionManager: () => ({ isMatchingInProgress: () => mockIsMatching }),
}));

const changeDuck = plainDuck({
  actionRootName: "change" as never,
  reducer: (state, { edit }: { edit: (state: State) => void }) => edit(state),
});

beforeEach(() => {
  jest.useFakeTimers();
  useFakeWebSockets();
});

test("the socket is connected while a signed-in user has the app open or searches for a teammate", () => {
  const { store, actions, logs } = runDucks([listenForHalvoSocket, changeDuck]);
  const change = (edit: (state: State) => void) => store.dispatch({ type: "change", edit });
  const goTo = (appState: string) =>
    change((state) => {
      state.appState = appState;
    });
  // 0 is connecting and 1 is open; 2 and 3 are closing and closed.
  const isUp = () => latest().readyState < 2;

  goTo("active");
  expect(FakeWebSocket.made).toHaveLength(0);
  change((state) => {
    state.appUser.loginStatus = "LOGGED_IN";
    state.persistedAcrossUpdates.userToken = "secret-1";
  });
  expect(latest().url).toMatch(/^wss:.*\/\?token=secret-1$/);
  latest().open();

  latest().receive({ type: "KEEP_ALIVE", tick: 42 });
  latest().receive({ type: "PUSH", pushId: "1", plio: "[what friends write]" });
  latest().receive({ type: "ODD" });
  expect(latest().sent).toEqual([{ action: "HEARTBEAT", tick: 42 }]);
  expect(actions.filter(({ type }) => type === "HANDLE_PUSH_NOTIFICATION")).toMatchObject([
    { channel: "HALVO_SOCKET", appState: "UNKNOWN", notification: { pushId: "1" } },
  ]);

  goTo("background");
  expect(isUp()).toBe(false);
  jest.advanceTimersByTime(60_000);
  expect(FakeWebSocket.made).toHaveLength(1);

  goTo("active");
  latest().open();
  // Set before the app state changes, because only such a change makes the listener ask about the
  // search again.
  mockIsMatching = true;
  goTo("background");
  expect(isUp()).toBe(true);

  change((state) => {
    state.persistedAcrossUpdates.userToken = "secret-2";
  });
  expect(latest().url).toMatch(/secret-2$/);
  change((state) => {
    state.appUser.loginStatus = "INACTIVE_DEVICE";
  });
  expect(isUp()).toBe(false);
  expect(JSON.stringify(redact(logs()))).not.toMatch(/secret|friends/);
});
