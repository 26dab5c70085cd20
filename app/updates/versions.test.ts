/*
 * Checks how the app names its running scripts, compares native versions and tells beta testers
 * about both. The tests change the shared `runningAsset` and `platform` objects in place, which
 * works because the name is worked out anew on each call. The last test runs the whole path, from
 * a faked server answer through the hook to the alert in the store.
 */
import { act, renderHook } from "@testing-library/react-native";
import { alertsAtom } from "@/alerts/alertsAtom";
import { platform } from "@/platform/platform";
import { store } from "@/atoms/atomStore";
import { runningAsset } from "./runningAsset";
import { isNewerNativeVersion, useBetaVersionCheck } from "./useBetaVersionCheck";
import { getVersionNameFromManifest } from "./versionName";

jest.mock("@/config/stage", () => ({
  ...jest.requireActual("@/config/stage"),
  version: "4.55.1",
  WENDLE_CONFIG: { APP_STAGE: "BETA" },
}));

// The name test ends on "ios", where the name is "bundled" whatever the address, so later tests
// would not see "pull/812".
afterEach(() => {
  platform.OS = "android";
});

it.each([
  ["https://updates/4.55.x/bundle.js", "beta"],
  ["https://updates/pull/812/bundle.js", "pull/812"],
  ["https://updates/x", "x/"],
  [undefined, "unknown"],
])("scripts from %s are called %s", (url, name) => {
  Object.assign(runningAsset, { isEmbedded: false, url });
  expect(getVersionNameFromManifest()).toBe(name);
  runningAsset.isEmbedded = true;
  expect(getVersionNameFromManifest()).toBe("bundled");
  runningAsset.isEmbedded = false;
  platform.OS = "ios";
  expect(getVersionNameFromManifest()).toBe("bundled");
});

// Parts are padded to four digits: "0010" is greater than "0004", though "10" sorts before "4" as
// text. "4" has the minor part "0000", below "0055". The third number is not compared.
it.each([
  ["4.56.0", true],
  ["5.0", true],
  ["10.1.0", true],
  ["4.55.9", false],
  ["4", false],
  ["3.99.0", false],
])("the native version %s is newer than 4.55.1: %j", (candidate, isNewer) => {
  expect(isNewerNativeVersion(candidate, "4.55.1")).toBe(isNewer);
});

it.each([
  [{ "4.55.9": {}, "4.56.0": {} }, true, "Newer native version is available! Running version: pull/812"],
  [{}, true, "Running version: pull/812"],
  [{ err: { code: 404 } }, false, undefined],
])("if the server answers %j (accepted: %j), testers read: %s", async (versions, ok, text) => {
  jest.useFakeTimers();
  store.set(alertsAtom, []);
  Object.assign(runningAsset, { isEmbedded: false, url: "https://updates/pull/812/bundle.js" });
  global.fetch = jest.fn(async () => ({ ok, json: async () => versions })) as unknown as typeof fetch;
  renderHook(useBetaVersionCheck);
  // Lets the promises of the faked fetch and its JSON settle before the alert is read.
  await act(async () => undefined);
  expect(store.get(alertsAtom)[0]?.payload.body).toBe(text);
});
