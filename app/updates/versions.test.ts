import { platform } from "@/platform/platform";
import { runningAsset } from "./runningAsset";
import { isNewerNativeVersion } from "./useBetaVersionCheck";
import { getVersionNameFromManifest } from "./versionName";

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
