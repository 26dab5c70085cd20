/*
 * Drives the developer menu from the shake to the final notice, with dialogs, clipboard, sensor,
 * ids and GraphQL client replaced by mocks that mostly write to variables of this file. The tests
 * share one menu and one shake listener, so their order matters: a dialog left open would make
 * later shakes do nothing, and the last test removes the listener for good.
 */
import type { Dialog } from "@/platform/dialogs";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { reportArrival } from "@/logging/arrivals";
import type { LogAnythingAction } from "@/logging/logAnything";
import { stateLogger } from "./stateLogger";

/**
 * Jest lifts `jest.mock` calls above the imports, and its factories may use variables of this file
 * only if their names begin with `mock`.
 */
const mockDialogs: Dialog[] = [];
let mockClipboard = "";
let mockAccelerate: ((reading: { x: number; y: number; z: number }) => void)[] = [];

jest.mock("@/platform/dialogs", () => ({ showDialog: (dialog: Dialog) => mockDialogs.push(dialog) }));
jest.mock("@/platform/clipboard", () => ({
  setClipboardText: async (text: string) => {
    mockClipboard = text;
  },
}));
let mockIds = 0;
jest.mock("@/platform/randomValues", () => ({ getRandomId: () => `dump-${++mockIds}` }));
jest.mock("@/platform/shake", () => ({
  hasAccelerometer: async () => true,
  onAcceleration: (_interval: number, listener: (typeof mockAccelerate)[number]) => {
    mockAccelerate.push(listener);
    return () => {
      mockAccelerate = mockAccelerate.filter((each) => each !== listener);
    };
  },
}));
// One secret field and one harmless one, to see that redaction drops the first and keeps the
// second.
jest.mock("@/graphql/liveClient", () => ({
  getClient: () => ({ extract: () => ({ ROOT_QUERY: { currentUserRoomSocketUrl: "wss://secret", ok: 1 } }) }),
}));

const dumped: LogAnythingAction[] = [];
let arrives = true;

/**
 * Ten microtask turns let the menu's chains of awaits finish without timers; a much longer chain
 * would need more turns.
 */
const settle = async () => {
  for (let turn = 0; turn < 10; turn++) await Promise.resolve();
};

/**
 * Each step between 0 and 9 gives at least 9 * 100 = 900, above the limit of 600. One call holds
 * several such steps, so the listener can fire more than once, and the open dialog has to absorb
 * the rest.
 */
const shake = () => {
  for (const x of [0, 9, 0, 9]) for (const accelerate of mockAccelerate) accelerate({ x, y: 0, z: 0 });
};

/**
 * If no button has this text, nothing is pressed and the last dialog comes back unchanged.
 */
const press = async (text: string) => {
  mockDialogs
    .at(-1)
    ?.buttons.find((button) => button.text === text)
    ?.onPress?.();
  await settle();
  return mockDialogs.at(-1);
};

beforeAll(async () => {
  setLiveStore({
    getState: () => ({ ...initialState, login: { ...initialState.login, verificationCode: "0417" } }),
    subscribe: () => () => {},
    dispatch: (action) => {
      dumped.push(action as LogAnythingAction);
      // Reports one microtask later, so `hasArrived` is still pending when `sendStateDump`
      // returns.
      void Promise.resolve().then(() => reportArrival(action as LogAnythingAction, arrives));
    },
  });
  stateLogger.enableDevTools();
  stateLogger.enableDevTools();
  await settle();
});

beforeEach(() => {
  mockDialogs.length = 0;
  dumped.length = 0;
  arrives = true;
});

// The row without a stored value has to come first, because the rows after it write the key and
// nothing clears it.
it.each([
  [undefined, false],
  ["enabled", true],
  ["Enabled", false],
  ["disabled", false],
])("the stored switch %j means %j", async (stored, isOn) => {
  if (stored) await keyValueStorage.setItem("stateLoggerEnabled", stored);
  await expect(stateLogger.syncIsEnabled()).resolves.toBe(isOn);
  expect(stateLogger.getIsLoggerEnabled()).toBe(isOn);
});

it("a dump consists of four records with a common id, without secrets", () => {
  const id = stateLogger.logState();
  expect(dumped.map(({ logPayload }) => logPayload.msg)).toEqual(
    ["ACTION_LOG", "STORE_STATE", "GQL_CACHE_STATE", "GQL_OPERATIONS_LOG"].map((name) => `${name} ${id}`),
  );
  expect(dumped[2]?.logPayload.info).toEqual({ ROOT_QUERY: { ok: 1 } });
  // The code 0417 was put into the state in `beforeAll`; the quoted names check that the token
  // fields themselves are gone.
  expect(JSON.stringify(dumped)).not.toMatch(/0417|"userToken"|"pushToken"/);
});

it("a shake opens one dialog, and the upload counts as successful only once it has arrived", async () => {
  shake();
  shake();
  expect(mockDialogs.map(({ title }) => title)).toEqual(["State debugger"]);

  arrives = false;
  expect((await press("Upload app state"))?.title).toBe("Upload failed");
  expect(mockClipboard).toBe("");
  // Ends the chain of dialogs; otherwise the next shake would be ignored.
  await press("OK");

  arrives = true;
  shake();
  const notice = await press("Upload app state");
  expect(notice?.title).toBe("Upload successful");
  expect(notice?.message).toBe(
    `Your data was uploaded with id: ${mockClipboard}. The id was copied to your clipboard.`,
  );
  expect(dumped.at(-1)?.logPayload.msg).toContain(mockClipboard);
  shake();
  // The notice is still open, so the shake adds no dialog and the last one is the same object.
  expect(mockDialogs.at(-1)).toBe(notice);
  await press("OK");
});

it("the dialog turns the text logs on and off, and can disable shaking until the next start", async () => {
  await keyValueStorage.setItem("stateLoggerEnabled", "disabled");
  await stateLogger.syncIsEnabled();
  shake();
  await press("More options");
  expect((await press("Enable dev mode"))?.title).toBe("Dev mode enabled");
  expect(stateLogger.getIsLoggerEnabled()).toBe(true);
  await expect(keyValueStorage.getItem("stateLoggerEnabled")).resolves.toBe("enabled");
  await press("OK");

  shake();
  await press("More options");
  await press("Disable shake until restart");
  const count = mockDialogs.length;
  // Returns early because the tools are already on, so the removed listener is not replaced.
  stateLogger.enableDevTools();
  await settle();
  shake();
  expect(mockDialogs).toHaveLength(count);
});
