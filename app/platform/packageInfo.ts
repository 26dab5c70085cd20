import { requireOptionalNativeModule } from "expo";
import { platform } from "./platform";

type PackageInfoModule = { getPackageVersionName: (packageId: string) => Promise<string | null> };

const native = requireOptionalNativeModule<PackageInfoModule>("PackageInfo");

export const PackageInfo: PackageInfoModule = {
  /** The version name of an installed Android package; null when it is not there or cannot be asked. */
  getPackageVersionName: async (packageId) =>
    platform.OS === "android" && native ? native.getPackageVersionName(packageId) : null,
};
