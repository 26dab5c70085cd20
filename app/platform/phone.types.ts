export type PlatformName = "android" | "ios";

export type PhoneAppState = "active" | "background" | "inactive";

export type Acceleration = { x: number; y: number; z: number };

export type DiskUsage = {
  /** Sizes in bytes; 0 for a folder that is not there. */
  totalDiskCapacity: number;
  freeDiskStorage: number;
  documentDirectorySize: number;
  cacheDirectorySize: number;
};

export type ScreenView = { screenName: string; screenClass: string };
