import type { DiskUsage } from "./phone.types";

/** What the browser grants this page stands for the disk. */
export const getDiskUsage = async (): Promise<DiskUsage> => {
  const { quota = 0, usage = 0 } = (await navigator.storage?.estimate()) ?? {};
  return {
    totalDiskCapacity: quota,
    freeDiskStorage: quota - usage,
    documentDirectorySize: usage,
    cacheDirectorySize: 0,
  };
};
