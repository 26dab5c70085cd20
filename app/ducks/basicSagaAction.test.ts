/*
 * Runs ducks from `basicSagaAction` and `plainDuck` in a test store and checks which actions,
 * alerts and log records a request causes, and in what order. `runDucks` hands back the store with
 * the recorded `actions`, a short form of them in `steps` and the log records in `logs`. Alerts,
 * language and stage are shared by the whole file, and only the alerts are reset before each test,
 * so an activated language stays active in later tests.
 */
import { delay } from "redux-saga/effects";
import { alertsAtom } from "@/alerts/alertsAtom";
import { WENDLE_CONFIG } from "@/config/stage";
import { store as atomStore } from "@/atoms/atomStore";
import { initialState } from "@/store/initialState";
import { activateLanguage, addLanguage } from "@/translation/activeLanguage";
import { oneForOne } from "@/translation/pluralRules";
import { basicSagaAction } from "./basicSagaAction";
import type { Worker } from "@/store/duck";
import { takeLatest } from "./effects/takeLatest";
import { plainDuck } from "./plainDuck";
import { runDucks } from "./testing/runDucks";

// A plain object, so that `follow` can change the stage in place.
jest.mock("@/config/stage", () => ({ WENDLE_CONFIG: { APP_STAGE: "BETA" } }));
jest.mock("@/platform/randomValues", () => {
  let ids = 0;
  return { getRandomId: () => `id-${++ids}` };
});

type Options = Parameters<typeof basicSagaAction>[0]["options"];

/**
 * `as never` lets the tests use action names that are not among the known requests.
 */
const duck = (sagaFunction: Worker<any[], any>, options: Options = {}, actionRootName = "work") =>
  basicSagaAction({ actionRootName: actionRootName as never, sagaFunction, options });
const done = { type: "work", status: "COMPLETED" };
/**
 * Makes a worker that throws exactly the given value, so that a test can compare the reported
 * error by identity.
 */
const fail = (err: unknown) => () => {
  throw err;
};
const getAlerts = () => atomStore.get(alertsAtom).map(({ payload }) => payload.body);

beforeEach(() => atomStore.set(alertsAtom, []));

it("reports the progress of a request under one id", () => {
  const { store, actions } = runDucks([duck(() => ({ ...done, count: 3 }))]);
  store.dispatch({ type: "work", status: "RUN", sagaUuid: "abc", source: "tap" });
  // The first recorded action is the dispatched RUN itself. STARTED repeats the request's fields,
  // while COMPLETED has only what the worker returned plus the id, hence no `source`.
  expect(actions.slice(1)).toEqual([
    { type: "work", status: "STARTED", sagaUuid: "abc", source: "tap", err: null },
    { type: "work", status: "COMPLETED", sagaUuid: "abc", count: 3 },
  ]);

  store.dispatch({ type: "work", status: "RUN" });
  // The first run left three actions; the leading comma skips the RUN of the second, which has no
  // id. The id made for it must be the same in both reports.
  const [, started, completed] = actions.slice(3);
  expect(started!.sagaUuid).toMatch(/^id-/);
  expect(completed!.sagaUuid).toBe(started!.sagaUuid);
});

it("reports the error that was thrown, and serves the next request", () => {
  const expected = { msg: "X", wendleExpected: true };
  const { store, actions, logs, steps } = runDucks([duck(fail(expected), { errorAlert: "It broke" })]);
  store.dispatch({ type: "work", status: "RUN", source: "tap" });
  expect(actions.at(-1)).toMatchObject({ status: "ERROR", source: "tap" });
  expect(actions.at(-1)!.err).toBe(expected);
  // `wendleExpected` keeps the failure out of the logs but not away from the user.
  expect([getAlerts(), logs()]).toEqual([["It broke"], []]);

  // A second request shows that the watcher outlived the error.
  store.dispatch({ type: "work", status: "RUN" });
  expect(steps().slice(3)).toEqual(["work RUN", "work STARTED", "work ERROR"]);
});

it("shows its alert in the language that is active by then", () => {
  const { store } = runDucks([duck(fail({ msg: "X" }), { errorAlert: "Too late" })]);
  // The translation is added after the duck was built, so the alert can only be right if the
  // message id is translated at the time of the failure.
  addLanguage({ code: "es", messages: { "Too late": "Demasiado tarde" }, plurals: oneForOne });
  activateLanguage("es");
  store.dispatch({ type: "work", status: "RUN" });
  expect(getAlerts()).toEqual(["Demasiado tarde"]);
});

it("logs an unexpected failure without secrets", () => {
  const { store, logs } = runDucks([duck(fail(new Error("platform")))]);
  store.dispatch({
    type: "work",
    status: "RUN",
    room: { id: 1, socketUrl: "wss://r/?token=t", iceServers: [] },
  });
  expect(getAlerts()).toEqual([]);
  // Without `errorAlert` there is no alert, and the record gets the fallback message. Of the room
  // only the id is left; the socket address with its token and the servers are dropped.
  expect(logs()).toEqual([
    {
      action: "work",
      msg: "Basic Saga Action: no error message specified",
      err: expect.objectContaining({ message: "platform" }),
      info: { status: "RUN", room: { id: 1 } },
    },
  ]);

  const quiet = runDucks([duck(fail({ msg: "X" }), { logErrorsToServer: false })]);
  quiet.store.dispatch({ type: "work", status: "RUN" });
  expect(quiet.logs()).toEqual([]);
});

it("reports an error after the success if `onSuccess` fails", () => {
  const { store, steps } = runDucks([duck(() => done, { onSuccess: fail({ msg: "later" }) })]);
  store.dispatch({ type: "work", status: "RUN" });
  // COMPLETED is out before `onSuccess` runs, so its failure cannot take it back and adds a log
  // record and an ERROR behind it.
  expect(steps()).toEqual(["work RUN", "work STARTED", "work COMPLETED", "LOG_ANYTHING", "work ERROR"]);
});

it("ends a cancelled run silently", () => {
  // The fake clock is never moved on, so the first run is still in its delay when the second
  // request comes.
  jest.useFakeTimers();
  const wait = function* () {
    yield delay(1000);
    return done;
  };
  const { store, actions, logs } = runDucks([
    duck(wait, { errorAlert: "It broke", customSagaWatcher: takeLatest() }),
  ]);
  store.dispatch({ type: "work", status: "RUN", sagaUuid: "first" });
  store.dispatch({ type: "work", status: "RUN", sagaUuid: "second" });
  // Skips the RUN and STARTED of the first request. `takeLatest` cancels the old run before it
  // starts the new one, so the first reports its ERROR ahead of the second's STARTED.
  expect(actions.slice(2).map(({ status, sagaUuid, err }) => [status, sagaUuid, err])).toEqual([
    ["RUN", "second", undefined],
    ["ERROR", "first", { msg: "TASK_CANCELLED", wendleExpected: true }],
    ["STARTED", "second", null],
  ]);
  // Even with `errorAlert` set, a cancellation returns from `react` before any alert or log.
  expect([getAlerts(), logs()]).toEqual([[], []]);
});

it("edits the state copy-on-write, or replaces it", () => {
  const duckWithHandlers = basicSagaAction({
    actionRootName: "work" as never,
    sagaFunction: () => ({ type: "work", status: "COMPLETED" as const }),
    reducer: {
      // Edits the draft and returns nothing; the handler below returns a whole new state instead.
      STARTED: (state) => {
        state.device.timeZone = "Europe/Paris";
      },
      COMPLETED: (state) => ({ ...initialState, appState: state.appState, device: state.device }),
    },
  });
  // `appState` is carried over by the COMPLETED handler and `catalogueMode` is not, so the final
  // comparison shows that the state was replaced and not merged.
  const { store } = runDucks([duckWithHandlers], (state) => {
    state.appState = "active";
    state.catalogueMode = true;
  });
  const before = store.getState();
  store.dispatch({ type: "other", status: "STARTED" });
  store.dispatch({ type: "work", status: "STOP" });
  // Neither a foreign type nor a status without a handler may create a new state object.
  expect(store.getState()).toBe(before);

  store.dispatch({ type: "work", status: "STARTED" });
  const after = store.getState();
  expect(after.device).toEqual({ ...before.device, timeZone: "Europe/Paris" });
  // Branches that no handler touched keep their identity, so whatever compares them by reference
  // sees no change.
  expect(after.entities).toBe(before.entities);

  store.dispatch({ type: "work", status: "COMPLETED" });
  expect(store.getState()).toEqual({ ...initialState, appState: "active", device: after.device });
});

it("a plain duck handles its actions whatever their status", () => {
  const { store } = runDucks([
    plainDuck({
      actionRootName: "add" as never,
      reducer: ({ appUser }, { by }: { by: number }) => {
        appUser.friendRoomCount += by;
      },
    }),
  ]);
  store.dispatch({ type: "add", by: 2 });
  store.dispatch({ type: "add", status: "ERROR", by: 3 });
  // 2 + 3 = 5: the second action counts although its status is ERROR.
  expect(store.getState().appUser.friendRoomCount).toBe(5);
});

describe("the trail of a room in the logs", () => {
  const endRoom = duck(
    ({ room }) => {
      // `room` is a field of the request here, not the room in the state, and sending it selects
      // the failing path. The error is an expected one, so no failure record mixes with the trail.
      if (room) throw { msg: "X", wendleExpected: true };
      return { type: "room/endRoom", status: "COMPLETED" };
    },
    {},
    "room/endRoom",
  );
  // Runs one request for a user in the given room and returns the log records. The stage stays as
  // set until the next call. `userToken` is sent along to show that it does not reach the records.
  const follow = (roomId: number | null, APP_STAGE: string, fields: object = { source: "tap" }) => {
    Object.assign(WENDLE_CONFIG, { APP_STAGE });
    const { store, logs } = runDucks([endRoom], ({ room }) => {
      room.id = roomId;
    });
    store.dispatch({ type: "room/endRoom", status: "RUN", sagaUuid: "abc", userToken: "t", ...fields });
    return logs();
  };

  it("tells the user's state, without secrets", () => {
    const info = {
      sagaUuid: "abc",
      room: { id: 1234, isSelfEnding: false },
      userStatus: "LOBBY",
      clientOccurredAt: expect.anything(),
      status: "RUN",
      source: "tap",
    };
    expect(follow(1234, "BETA")).toEqual([
      { action: "room/endRoom", msg: "STARTED", roomId: 1234, info },
      { action: "room/endRoom", msg: "COMPLETED", roomId: 1234, info },
    ]);
    // With a room in the request the worker throws, so the trail ends in ERROR instead of
    // COMPLETED, and both records keep only the id.
    const room = { id: 7, socketUrl: "wss://r/?token=t", iceServers: [] };
    expect(follow(1234, "BETA", { room }).map((record: any) => [record.msg, record.info.room])).toEqual([
      ["STARTED", { id: 7 }],
      ["ERROR", { id: 7 }],
    ]);
  });

  // Room 1200, a multiple of 100, gets its STARTED and COMPLETED records and 1234 gets none. With
  // no room at all both are written.
  it.each([
    [1234, 0],
    [1200, 2],
    [null, 2],
  ])("is written for one room in a hundred in live builds: room %s, %s records", (roomId, count) => {
    expect(follow(roomId, "LIVE")).toHaveLength(count);
  });
});
