import { Paths, type Directory } from "expo-file-system";
import { getInfoAsync } from "expo-file-system/legacy";
import type { DiskUsage } from "./phone.types";

export type { DiskUsage };

/** Uses the package's older function, because the newer one blocks the scripts while it counts every file. */
const getSize = async ({ uri }: Directory) => {
  const info = await getInfoAsync(uri);
  return info.exists ? info.size : 0;
};

export const getDiskUsage = async (): Promise<DiskUsage> => ({
  totalDiskCapacity: Paths.totalDiskSpace,
  freeDiskStorage: Paths.availableDiskSpace,
  documentDirectorySize: await getSize(Paths.document),
  cacheDirectorySize: await getSize(Paths.cache),
});
