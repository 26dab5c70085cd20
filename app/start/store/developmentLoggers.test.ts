/*
 * Builds small stores with one development logger each and checks what it prints to the console or
 * sends over a socket. Both tests sign in with a token, to see that it appears in neither output.
 * The reducer is shared, and any action other than "sign in" leaves the state as it is.
 */
import { buildStore } from "@/ducks/buildStore";
import { developmentLogger } from "./developmentLogger";
import type { State } from "@/store/initialState";
import { connectStateInspector } from "./stateInspector";

const reducers = [
  (state: State, { type, userToken }: { type: string; userToken: string }) =>
    type === "sign in"
      ? {
          ...state,
          appState: "active",
          persistedAcrossUpdates: { ...state.persistedAcrossUpdates, userToken },
        }
      : state,
] as never;

it("prints what an action changed, without secrets, and collapsed unless it is an unexpected error", () => {
  const printed: unknown[][] = [];
  // All four spies write to one array, so the order of calls across the methods can be compared
  // too.
  const spies = (["group", "groupCollapsed", "info", "warn"] as const).map((method) =>
    jest.spyOn(console, method).mockImplementation((...values) => void printed.push([method, ...values])),
  );
  const { store } = buildStore({ reducers, workers: [], loggers: [developmentLogger] });
  const print = (action: { type: string; [field: string]: unknown }) => {
    printed.length = 0;
    store.dispatch(action);
    // Returns a copy, because the next call empties the shared array.
    return printed.slice();
  };

  // The token changed in the state as well, but neither the action nor a "CHANGED" line may show
  // it.
  expect(print({ type: "sign in", userToken: "secret" })).toEqual([
    ["groupCollapsed", expect.stringMatching(/^sign in -- /)],
    ["info", { type: "sign in" }],
    ["info", "CHANGED", "appState", "background", "active"],
  ]);
  expect(print({ type: "x", status: "ERROR", err: { msg: "X" } }).map(([method]) => method)).toEqual([
    "group",
    "warn",
  ]);
  // The same error with this mark is printed collapsed and without a warning.
  const expected = { type: "x", status: "ERROR", err: { msg: "X", wendleExpected: true } };
  expect(print(expected).map(([method]) => method)).toEqual(["groupCollapsed", "info"]);
  // The regular poll is not printed at all.
  expect(print({ type: "locks/pollServer", status: "RUN" })).toEqual([]);
  for (const spy of spies) spy.mockRestore();
});

it("sends each action and the state after it to the inspector, without secrets", () => {
  const sent: string[] = [];
  const socket = { readyState: 0, send: (text: string) => sent.push(text), onopen: () => {} };
  // A mock called with `new` hands back the object it returns, so the test keeps hold of the
  // socket. `OPEN` is 1 to agree with the `readyState` set below.
  const WebSocketMock = Object.assign(
    jest.fn(() => socket),
    { OPEN: 1 },
  );
  const { WebSocket } = global;
  Object.assign(global, { WebSocket: WebSocketMock });

  const { store } = buildStore({ reducers, workers: [], loggers: [connectStateInspector("10.0.0.2")] });
  store.dispatch({ type: "too early" });
  socket.readyState = 1;
  socket.onopen();
  store.dispatch({ type: "sign in", userToken: "secret" });
  expect(WebSocketMock).toHaveBeenCalledWith("ws://10.0.0.2:8081");
  // Opening sends the state alone. The lengths must agree, so the action dispatched before that
  // was dropped and not sent later.
  expect(sent.map((text) => JSON.parse(text))).toMatchObject([
    { state: { appState: "background" } },
    { action: { type: "sign in" }, state: { appState: "active" } },
  ]);
  expect(sent.join()).not.toContain("secret");
  Object.assign(global, { WebSocket });
});
