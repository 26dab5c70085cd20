/*
 * Checks the flags on their way from storage and backend to the merged atom. `fetch` is replaced
 * by a function that records the request and gives whatever `answer` holds at that time. Error
 * reports go through the same `fetch`, as POST requests, so they can be counted too. `beforeEach`
 * renews the requests and the answer but does not reset the store, so a test sets the flags it
 * relies on.
 */
import { keyValueStorage } from "@/platform/keyValueStorage";
import { store } from "@/atoms/atomStore";
import { bundledDynamicFlags, dynamicFlagsAtom, overrideFlagsAtom, pickDynamicKeys } from "./dynamicFlags";
import { initializeFlags } from "./initializeFlags";
import { fetchAndUpdateRemoteFlags, fetchRemoteFlags } from "./remoteFlags";

type Request = {
  address: string;
  options: { method?: string; headers: Record<string, string>; body?: string };
};

let requests: Request[];
let answer: () => Promise<{ ok: boolean; json: () => Promise<unknown> }>;
const answerWith = (body: unknown, ok = true) => {
  answer = async () => ({ ok, json: async () => body });
};

/**
 * The update is not awaited, so ten turns of the microtask queue give its chain of promises time
 * to finish. A longer chain would need more turns.
 */
const fetchFlags = async () => {
  fetchAndUpdateRemoteFlags();
  for (let turn = 0; turn < 10; turn++) await Promise.resolve();
  return store.get(dynamicFlagsAtom);
};

/**
 * Tells reports from requests for flags by their method. A report without a body would make
 * `JSON.parse` throw and the test fail.
 */
const reports = () =>
  requests
    .filter(({ options }) => options.method === "POST")
    .map(({ options }) => JSON.parse(options.body ?? ""));

beforeEach(() => {
  requests = [];
  answerWith({ featureFlags: {} });
  global.fetch = jest.fn((address: string, options: Request["options"]) => {
    requests.push({ address, options });
    return answer();
  }) as unknown as typeof fetch;
});

it("restores the stored flags; an override wins over a remote value, and that over the bundled one", async () => {
  // `other` is no known flag and must disappear. The stored `questsBackend` is true, but the
  // override below makes it false, as in the bundled flags, so only `newSounds` differs in the
  // end.
  await keyValueStorage.setItem("flags.remoteFlags", '{"newSounds":false,"questsBackend":true,"other":1}');
  await keyValueStorage.setItem("flags.overrideFlags", '{"questsBackend":false}');
  // A refused request changes no flags, so the restored values stand even if the backend is asked
  // during the start.
  answerWith({}, false);
  await initializeFlags();
  expect(store.get(dynamicFlagsAtom)).toEqual({ ...bundledDynamicFlags, newSounds: false });

  // Without the override the remote value shows again. The last check proves that a change made
  // after the start is also written to storage.
  store.set(overrideFlagsAtom, {});
  expect(store.get(dynamicFlagsAtom).questsBackend).toBe(true);
  await expect(keyValueStorage.getItem("flags.overrideFlags")).resolves.toBe("{}");
});

it("replaces all remote flags by the known ones of the backend's answer, and stores them", async () => {
  answerWith({ featureFlags: { gemsForMatching: true, unheardOf: true } });
  expect(await fetchFlags()).toEqual({ ...bundledDynamicFlags, gemsForMatching: true });
  // The unknown flag is dropped before storing, not only when the layers are merged.
  await expect(keyValueStorage.getItem("flags.remoteFlags")).resolves.toBe('{"gemsForMatching":true}');
  expect(requests[0]?.address).toMatch(/\/v1\/public\/feature-flags$/);
  expect(requests[0]?.options.headers).toMatchObject({ "X-Device-Id": expect.stringMatching(/^PLIO-/) });
  expect(requests[0]?.options.headers).not.toHaveProperty("Authorization");

  // An empty record is a valid answer. It replaces the remote flags, so `gemsForMatching` falls
  // back to its bundled value, false.
  answerWith({ featureFlags: {} });
  expect(await fetchFlags()).toEqual(bundledDynamicFlags);
});

it.each([
  ["refuses", async () => ({ ok: false, json: async () => ({}) }), "RESPONSE_NOT_OK"],
  ["answers something else", async () => ({ ok: true, json: async () => [] }), "UNEXPECTED_RESPONSE"],
  ["cannot be reached", () => Promise.reject(new Error("offline")), "REQUEST_ERR"],
])("keeps its flags and reports once when the backend %s", async (_, failing, msg) => {
  // Sets a flag that differs from its bundled value, so that the test can tell keeping the flags
  // from falling back.
  answerWith({ featureFlags: { gemsForMatching: true } });
  await fetchFlags();
  // The report gets the same failing answer, so the single entry below also shows that a failed
  // report does not cause another one.
  answer = failing;
  expect((await fetchFlags()).gemsForMatching).toBe(true);
  expect(reports()).toEqual([
    expect.objectContaining({ level: 40, clientLanguage: null, action: "FETCH_REMOTE_FEATURE_FLAGS", msg }),
  ]);
});

it("gives up a backend that does not answer", async () => {
  jest.useFakeTimers();
  // This request never answers and fails only when its signal is aborted, so the test passes only
  // if the code sets a time limit of at most 30 seconds.
  global.fetch = jest.fn(
    (_address: string, { signal }: RequestInit) =>
      new Promise((_resolve, reject) =>
        signal?.addEventListener("abort", () => reject(new Error("Aborted"))),
      ),
  ) as unknown as typeof fetch;
  // Not awaited yet, because the promise cannot settle before the fake clock moves.
  const flags = fetchRemoteFlags();
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await flags).toBeNull();
});

// Null differs from the empty record above: `{}` clears the remote flags, while null leaves them
// as they are.
it("an answer without flags changes nothing and is not reported", async () => {
  const before = store.get(dynamicFlagsAtom);
  answerWith({ featureFlags: null });
  expect(await fetchFlags()).toEqual(before);
  expect(reports()).toEqual([]);
});

it("finds no flags in a value that is not a record", () => {
  // The array contains the name of a flag as an item and not as a key, so it gives no flags
  // either.
  expect([null, undefined, "newSounds", 7, ["newSounds"]].map(pickDynamicKeys)).toEqual([{}, {}, {}, {}, {}]);
});
