import { NativeModules } from "react-native";
import { platform } from "./platform";

export const PackageInfo = {
  /** The version name of an installed Android package; null when it is not there or cannot be asked. */
  getPackageVersionName: async (packageId: string): Promise<string | null> =>
    platform.OS === "android"
      ? ((await NativeModules.PackageInfo?.getPackageVersionName(packageId)) ?? null)
      : null,
};
