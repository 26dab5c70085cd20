import { requireOptionalNativeModule } from "expo";
import { platform } from "./platform";

type PackageInfoModule = { getPackageVersionName: (packageId: string) => Promise<string | null> };

const native = requireOptionalNativeModule<PackageInfoModule>("PackageInfo");

export const PackageInfo: PackageInfoModule = {
  /** The version of an installed Android package; null if it is missing or the phone does not tell. */
  getPackageVersionName: async (packageId) =>
    platform.OS === "android" && native ? native.getPackageVersionName(packageId) : null,
};
