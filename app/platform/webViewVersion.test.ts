import { PackageInfo } from "./packageInfo";
import { isAndroidSystemWebViewOutdated, isAndroidSystemWebViewUpgradeRecommended } from "./webViewVersion";

it.each([
  ["118.0.5993.111", false, true],
  ["63.0.3239.111", true, true],
  ["119.0.6045.66", false, false],
  [" 120.1 ", false, false],
  ["007.1", true, true],
  ["beta 120", true, true],
  ["", false, false],
  [null, false, false],
  [new Error("no such module"), false, false],
])("web view %j: too old %j, update recommended %j", async (version, isOutdated, isRecommended) => {
  jest.spyOn(PackageInfo, "getPackageVersionName").mockImplementation(async () => {
    if (version instanceof Error) throw version;
    return version;
  });
  await expect(isAndroidSystemWebViewOutdated()).resolves.toBe(isOutdated);
  await expect(isAndroidSystemWebViewUpgradeRecommended()).resolves.toBe(isRecommended);
});
