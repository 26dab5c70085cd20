import { delay, take } from "redux-saga/effects";
import { runDucks } from "./testing/runDucks";
import type { Saga } from "@/store/duck";
import { actionSheetDucks, keyboardDucks } from "@/start/store/coreDucks";
import type { PlainAction } from "@/store/liveStore";

beforeEach(() => jest.useFakeTimers());

describe("workers", () => {
  const reducer = <T>(state: T) => state;
  const serve = (served: string[], shouldCrash: boolean) => ({
    *saga(): Saga {
      while (true) {
        const { type }: PlainAction = yield take(["crash", "work"]);
        if (type === "crash" && shouldCrash) throw new Error("boom");
        served.push(type);
      }
    },
    reducer,
  });

  it("go on after a crash, which is logged, and do not stop each other", async () => {
    const [weak, strong]: string[][] = [[], []];
    const { store, logs } = runDucks([serve(weak!, true), serve(strong!, false)]);
    for (const type of ["crash", "work", "crash", "work"]) {
      await jest.advanceTimersByTimeAsync(1);
      store.dispatch({ type });
    }
    expect(weak).toEqual(["work", "work"]);
    expect(strong).toEqual(["crash", "work", "crash", "work"]);
    expect(logs()).toMatchObject(Array(2).fill({ action: "ROOT_SAGA", msg: "saga Saga crashed" }));
  });

  it("are restarted after a pause when they crash at their very start", async () => {
    const start = jest.fn(() => {
      throw new Error("boom");
    });
    runDucks([{ saga: start, reducer }]);
    expect(start).toHaveBeenCalledTimes(1);
    await jest.advanceTimersByTimeAsync(3000);
    expect(start).toHaveBeenCalledTimes(4);
  });

  it("are not started again when they have ended", async () => {
    let starts = 0;
    const { logs } = runDucks([
      {
        *saga() {
          starts++;
          yield delay(10);
        },
        reducer,
      },
    ]);
    await jest.advanceTimersByTimeAsync(3000);
    expect([starts, logs()]).toEqual([1, []]);
  });
});

it("calls a function that is dispatched", () => {
  const { store, steps } = runDucks([]);
  const result = store.dispatch(((dispatch: typeof store.dispatch, getState: typeof store.getState) => {
    dispatch({ type: "inner" });
    return getState().appState;
  }) as never);
  expect([result, steps()]).toEqual(["background", ["inner"]]);
});

it("an unknown action changes nothing at all", () => {
  const { store } = runDucks([]);
  const before = store.getState();
  store.dispatch({ type: "constructor" });
  expect(store.getState()).toBe(before);
});

describe("action sheets", () => {
  const sheets = () => {
    const { store, steps } = runDucks(actionSheetDucks);
    const send = (type: string, actionSheetName?: string, status?: string) =>
      store.dispatch({ type, actionSheetName, status, context: { from: actionSheetName } });
    const shown = () => {
      const { activeSheet, animatingCloseForSheet } = store.getState().actionSheet;
      return [activeSheet, animatingCloseForSheet];
    };
    return { send, shown, steps, store };
  };

  it("a new sheet takes the place of the open one, which then animates its close", () => {
    const { send, shown, store } = sheets();
    send("OPEN_ACTION_SHEET", "A");
    expect(shown()).toEqual(["A", null]);
    send("OPEN_ACTION_SHEET", "B");
    expect(shown()).toEqual(["B", "A"]);
    expect(store.getState().actionSheet.context).toEqual({ B: { from: "B" } });
    send("CLOSE_ACTION_SHEET", "A");
    expect(shown()).toEqual(["B", "A"]);
    send("CLOSE_ACTION_SHEET_ANIMATION_COMPLETED", "B");
    send("CLOSE_ACTION_SHEET_ANIMATION_COMPLETED", "A");
    expect(shown()).toEqual(["B", null]);
    send("CLOSE_ACTIVE_ACTION_SHEET");
    expect(shown()).toEqual([null, "B"]);
  });

  it("a sheet that is unmounted while it closes counts as closed 1 s later", async () => {
    const { send, shown, steps } = sheets();
    send("OPEN_ACTION_SHEET", "A");
    send("CLOSE_ACTION_SHEET", "A");
    send("actionSheet/unmountAnimation", "other", "RUN");
    expect(steps().at(-1)).toBe("actionSheet/unmountAnimation COMPLETED");
    send("actionSheet/unmountAnimation", "A", "RUN");
    await jest.advanceTimersByTimeAsync(999);
    expect(shown()).toEqual([null, "A"]);
    await jest.advanceTimersByTimeAsync(1);
    expect(shown()).toEqual([null, null]);
  });
});

it("the last height of the keyboard is remembered when it hides", () => {
  const { store } = runDucks(keyboardDucks);
  const show = (softInputHeight: number) => {
    store.dispatch({ type: "keyboard/setKeyboardState", softInputHeight });
    const { device, persistedAcrossUpdates } = store.getState();
    return [device.isKeyboardVisible, persistedAcrossUpdates.deviceKeyboardLastHeight];
  };
  expect([show(0), show(280), show(0)]).toEqual([
    [false, null],
    [true, 280],
    [false, 280],
  ]);
});
