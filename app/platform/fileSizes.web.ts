import type { DiskUsage } from "./phone.types";

/** The storage that the browser grants this page counts as the disk. */
export const getDiskUsage = async (): Promise<DiskUsage> => {
  const { quota = 0, usage = 0 } = (await navigator.storage?.estimate()) ?? {};
  return {
    totalDiskCapacity: quota,
    freeDiskStorage: quota - usage,
    documentDirectorySize: usage,
    cacheDirectorySize: 0,
  };
};
