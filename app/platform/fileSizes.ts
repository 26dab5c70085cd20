import { Paths } from "expo-file-system";
import type { DiskUsage } from "./phone.types";

export type { DiskUsage };

export const getDiskUsage = async (): Promise<DiskUsage> => ({
  totalDiskCapacity: Paths.totalDiskSpace,
  freeDiskStorage: Paths.availableDiskSpace,
  documentDirectorySize: Paths.document.size ?? 0,
  cacheDirectorySize: Paths.cache.size ?? 0,
});
