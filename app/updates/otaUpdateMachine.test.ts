/*
 * Runs the update machine with the real update steps on top of a mocked platform, and checks its
 * states, its log records and the order of its platform calls. Tests choose the platform's answers
 * by replacing functions of one shared object, start a machine with `start`, and move the fake
 * clock by hand. The clock also drives `Date.now()`, on which the waits and the log windows
 * depend. What a test changes is put back before the next one.
 */
import { createActor } from "xstate";
import type { UpdateCheck, UpdateLogEntry } from "@/platform/appUpdates";
import { otaUpdateMachine } from "./otaUpdateMachine";
import type { OtaUpdateInput } from "./otaUpdateMachine";

/**
 * The mocks below look up these functions at each call, so a test may replace one while a machine
 * is running. The name starts with "mock" because Jest moves `jest.mock` to the top of the file
 * and accepts outside variables in its factories only under such names.
 */
const mockService = {
  check: async (): Promise<UpdateCheck> => ({ isAvailable: false }),
  fetch: async () => ({ isNew: true }),
  reload: async () => {},
  readLog: async (_lastMilliseconds: number): Promise<UpdateLogEntry[]> => [],
  calls: [] as unknown[][],
};
const mockCalled = (...call: unknown[]) => void mockService.calls.push(call);

jest.mock("@/platform/appUpdates", () => ({
  runningUpdate: { id: "running", createdAt: null },
  setUpdateRequestParameter: async (...parameter: unknown[]) => mockCalled("set", ...parameter),
  checkForAppUpdate: () => (mockCalled("check"), mockService.check()),
  fetchAppUpdate: () => (mockCalled("fetch"), mockService.fetch()),
  reloadApp: () => (mockCalled("reload"), mockService.reload()),
  readUpdateLog: (window: number) => (mockCalled("readLog", window), mockService.readLog(window)),
}));
jest.mock("@/platform/voipPushes", () => ({
  unsubscribeNativeVoipModules: () => mockCalled("unsubscribe"),
  resubscribeNativeVoipModules: () => mockCalled("resubscribe"),
}));

/**
 * A copy of the default answers, taken before any test replaces them.
 */
const usual = { ...mockService };
const found = async () => ({ isAvailable: true, manifest: { id: "new" } });
const fails = async () => {
  throw new Error("offline");
};

/**
 * `start` passes a function that reads this, so a change counts at once for a running machine.
 */
let isInRoom: boolean;
let records: { category: string; msg: string; err?: unknown; context?: unknown }[];
let stop: () => void;

const start = (input: Partial<OtaUpdateInput> = {}) => {
  const actor = createActor(otaUpdateMachine, {
    input: {
      updateGroup: "",
      deviceId: "PLIO-1",
      isDev: false,
      isInRoom: () => isInRoom,
      updatesLogLevel: "warn",
      log: (record) => records.push(record),
      ...input,
    },
  }).start();
  stop = () => actor.stop();
  return {
    send: actor.send,
    state: () => actor.getSnapshot().value.UPDATER,
    context: () => actor.getSnapshot().context,
    // Advancing by zero milliseconds lets settled promises run on, so the whole chain from check
    // to reload is done on return if every answer comes at once.
    check: async (installUpdateImmediately = false) => {
      actor.send({ type: "onCheckForUpdate", installUpdateImmediately });
      await jest.advanceTimersByTimeAsync(0);
    },
  };
};

const callsNamed = (...names: string[]) =>
  mockService.calls.filter(([name]) => names.includes(name as string)).map((call) => call.join(" "));

beforeEach(() => {
  jest.useFakeTimers({ now: 1_700_000_000_000 });
  // The new list comes last, because `usual` holds the old one.
  Object.assign(mockService, usual, { calls: [] });
  isInRoom = false;
  records = [];
});
afterEach(() => {
  // A running machine would keep its timers and go on writing records.
  stop();
});

it("installs the update at once if asked to", async () => {
  mockService.check = found;
  const { check, context } = start();
  await check(true);
  // The order matters: the parameters are set before the server is asked, and the VoIP modules are
  // unsubscribed before the reload.
  expect(callsNamed("set", "check", "fetch", "unsubscribe", "reload")).toEqual([
    "set device-id PLIO-1",
    "set update-group ",
    "check",
    "fetch",
    "unsubscribe",
    "reload",
  ]);
  expect(context().installUpdateImmediately).toBe(false);
  expect(records).toEqual([
    {
      category: "INFO",
      msg: "CHECKED_FOR_UPDATE",
      context: expect.objectContaining({ isAvailable: true, updateId: "new", currentUpdateId: "running" }),
    },
  ]);
});

it("otherwise keeps the download until it is asked to install it", async () => {
  mockService.check = found;
  const { check, state } = start();
  await check();
  expect(state()).toBe("WAITING_TO_UPDATE");
  await check();
  expect(callsNamed("check", "reload")).toEqual(["check"]);
  await check(true);
  // An immediate request goes through check and download again before it installs.
  expect(callsNamed("check", "reload")).toEqual(["check", "check", "reload"]);
});

it.each([
  ["finds nothing", usual.check, "READY_TO_CHECK_FOR_UPDATE"],
  ["fails", fails, "WAITING_TO_RETRY_CHECK_FOR_UPDATE"],
])("the splash screen disappears when an immediate check %s", async (_, answer, next) => {
  mockService.check = answer;
  const { check, state, context } = start();
  await check(true);
  expect(state()).toBe(next);
  expect(context().installUpdateImmediately).toBe(false);
});

const noAnswer = () => new Promise<never>(() => {});
/**
 * Leaves 10 of the 30 seconds for the download, because the limit runs from the start of the
 * check.
 */
const foundLate = () => new Promise((resolve) => setTimeout(() => resolve({ isAvailable: true }), 20_000));

it.each([
  ["check", { check: noAnswer }],
  ["download", { check: found, fetch: noAnswer }],
  ["download after a slow check", { check: foundLate, fetch: noAnswer }],
])(
  "the splash screen disappears after half a minute without an answer to an immediate %s",
  async (_, answers) => {
    Object.assign(mockService, answers);
    const { check, context } = start();
    await check(true);
    await jest.advanceTimersByTimeAsync(29_999);
    expect(context().installUpdateImmediately).toBe(true);
    await jest.advanceTimersByTimeAsync(1);
    expect(context().installUpdateImmediately).toBe(false);
  },
);

it("repeated requests for an immediate update do not show the splash screen again", async () => {
  mockService.check = noAnswer;
  const { check, context } = start();
  let covered = 0;
  const live = async (seconds: number) => {
    for (let second = 0; second < seconds; second++) {
      if (second % 10 === 0) await check(true);
      if (context().installUpdateImmediately) covered++;
      await jest.advanceTimersByTimeAsync(1000);
    }
  };
  await live(200);
  // Seconds 0 to 29 of the first wait. The requests after it still lead to checks, but
  // `hasWaitedInVain` keeps them from covering the app.
  expect(covered).toBe(30);

  mockService.check = found;
  // The check still pending from before must time out first. The next one gets an answer, which
  // allows a new wait and so the reload.
  await live(100);
  expect(callsNamed("reload").length).toBeGreaterThan(0);
});

it("the splash screen disappears when a forced update fails that has interrupted an immediate check", async () => {
  Object.assign(mockService, { check: noAnswer, fetch: fails });
  const { check, context, send } = start();
  await check(true);
  send({ type: "onForceUpdate", updateGroup: "812" });
  await jest.advanceTimersByTimeAsync(1000);
  // The forced update took the place of the check, so its own failure has to clear the flag. That
  // comes with the second download, after 1000 ms.
  expect(context()).toMatchObject({ installUpdateImmediately: false, forceUpdateError: "Error: offline" });
});

it("a development build does not ask the update server", async () => {
  const { check, state } = start({ isDev: true });
  await check(true);
  // Long enough for a reading of the log to fall due, which makes no platform call either.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(state()).toBe("READY_TO_CHECK_FOR_UPDATE");
  expect(mockService.calls).toEqual([]);
});

it("tries again after a failure, each time a little later", async () => {
  mockService.check = fails;
  const { check, context } = start();
  await check();
  const checkedAfter = async (milliseconds: number) => {
    const before = callsNamed("check").length;
    await jest.advanceTimersByTimeAsync(milliseconds - 1);
    expect(callsNamed("check")).toHaveLength(before);
    await jest.advanceTimersByTimeAsync(1);
    expect(callsNamed("check")).toHaveLength(before + 1);
  };
  // The pause after n failures is 4000 + 1000 × 1.5^n ms: 4000 + 1500 = 5500 after one, 4000 +
  // 2250 = 6250 after two.
  await checkedAfter(5500);
  await checkedAfter(6250);
  expect(records).toHaveLength(3);
  expect(records[0]).toMatchObject({
    category: "UNKNOWN_EVENT",
    msg: "xstate.error.actor.checkingForUpdate",
  });
  expect(String(records[0]?.err)).toBe("Error: offline");

  mockService.check = usual.check;
  // The third pause is 4000 + 3375 = 7375 ms, so this is enough for one more check.
  await jest.advanceTimersByTimeAsync(8000);
  expect(context().updateFailureCount).toBe(0);
});

it("never reloads the app while the user is in a room", async () => {
  mockService.check = found;
  isInRoom = true;
  const { check, state } = start();
  await check(true);
  expect(state()).toBe("WAITING_TO_DOWNLOAD");
  // The pause without failures, 4000 + 1000 ms. The download follows, but `canUpdate` holds back
  // the installation.
  await jest.advanceTimersByTimeAsync(5000);
  expect(state()).toBe("WAITING_TO_UPDATE");
  isInRoom = false;
  await check(true);
  expect(callsNamed("fetch", "reload")).toEqual(["fetch", "fetch", "reload"]);
});

it("an immediate check restarts a check that is under way, an ordinary one does not", async () => {
  mockService.check = noAnswer;
  const { check } = start();
  await check();
  await check();
  expect(callsNamed("check")).toHaveLength(1);
  // Entering the state again drops the pending check and asks anew.
  await check(true);
  expect(callsNamed("check")).toHaveLength(2);
});

it("after a failed installation the update waits for the next request", async () => {
  Object.assign(mockService, { check: found, reload: fails });
  const { check, state } = start();
  await check(true);
  expect(state()).toBe("WAITING_TO_UPDATE");
  expect(records.at(-1)?.msg).toBe("xstate.error.actor.installingUpdate");
  // The old scripts go on, and still get calls.
  expect(callsNamed("unsubscribe", "reload", "resubscribe")).toEqual([
    "unsubscribe",
    "reload",
    "resubscribe",
  ]);
});

describe("a tester's group", () => {
  it("keeps the phone from getting the regular updates", async () => {
    mockService.check = found;
    const { check, state, send } = start();
    // This only records the group. It counts at the next check, which is turned away without a
    // question to the server.
    send({ type: "userSetUpdateGroup", updateGroup: "812" });
    await check(true);
    expect(state()).toBe("WAITING_FOR_FORCE_UPDATE");
    await check(true);
    expect(callsNamed("check", "fetch")).toEqual([]);
  });

  it("is downloaded and installed by force, whatever was under way", async () => {
    mockService.fetch = noAnswer;
    mockService.check = found;
    const { check, send, state } = start();
    await check();
    expect(state()).toBe("DOWNLOADING_UPDATE");
    mockService.fetch = usual.fetch;
    // Forgets the ordinary check, so that the list below shows the forced update alone: it goes
    // straight to the download.
    mockService.calls = [];
    send({ type: "onForceUpdate", updateGroup: "812" });
    await jest.advanceTimersByTimeAsync(0);
    expect(mockService.calls.map((call) => call.join(" "))).toEqual([
      "set device-id PLIO-1",
      "set update-group 812",
      "fetch",
      "unsubscribe",
      "reload",
    ]);
    expect(state()).toBe("WAITING_FOR_FORCE_UPDATE");
  });

  it.each([
    ["brings nothing new", async () => ({ isNew: false }), "Update is not new, cannot apply. Try again"],
    ["fails", fails, "Error: offline"],
  ])("says so when the second download %s too", async (_, download, text) => {
    mockService.fetch = download;
    const { send, context, state } = start();
    send({ type: "onForceUpdate", updateGroup: "812" });
    await jest.advanceTimersByTimeAsync(999);
    expect(callsNamed("fetch")).toHaveLength(1);
    await jest.advanceTimersByTimeAsync(1);
    expect(callsNamed("fetch")).toHaveLength(2);
    expect(context().forceUpdateError).toBe(text);
    expect(state()).toBe("WAITING_FOR_FORCE_UPDATE");
    // The first failed download leaves no record, just a retry.
    expect(records).toHaveLength(1);
    send({ type: "onForceUpdate", updateGroup: "812" });
    // Cleared before the new attempt has any result, so that an equal error counts as a change.
    expect(context().forceUpdateError).toBe("");
  });
});

it("copies each entry of the update package's log once", async () => {
  const entry = (secondsAgo: number, level: string) => ({
    timestamp: Date.now() - secondsAgo * 1000,
    level,
    message: `${level} ${secondsAgo}`,
  });
  // Ages in seconds. The first reading looks back 3,600,000 ms, an hour, so even the entry from 50
  // minutes ago is found.
  const entries = [entry(3000, "fatal"), entry(60, "warn"), entry(50, "info"), entry(40, "error")];
  mockService.readLog = async (lastMilliseconds) =>
    entries.filter(({ timestamp }) => timestamp >= Date.now() - lastMilliseconds);

  start();
  await jest.advanceTimersByTimeAsync(30_000);
  entries.push(entry(0, "warn"));
  await jest.advanceTimersByTimeAsync(20_000);
  // The info entry is missing because the level is "warn". Fatal and error entries become
  // UNKNOWN_EVENT, warnings UNEXPECTED_EVENT.
  expect(records.map(({ category, err }) => [category, err])).toEqual([
    ["UNKNOWN_EVENT", "fatal 3000"],
    ["UNEXPECTED_EVENT", "warn 60"],
    ["UNKNOWN_EVENT", "error 40"],
    ["UNEXPECTED_EVENT", "warn 0"],
  ]);
  expect(callsNamed("readLog")[0]).toBe("readLog 3600000");
});
