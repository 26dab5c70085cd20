/** Each fact is null if the phone does not tell it. */
export type DeviceFacts = {
  apiLevel: number | null;
  brand: string | null;
  carrier: string | null;
  /** Two letters, from the regional settings. */
  country: string | null;
  manufacturer: string | null;
  model: string | null;
  systemVersion: string | null;
  isEmulator: boolean;
  isTablet: boolean;
  /** Sizes in bytes. */
  freeDiskStorage: number | null;
  totalDiskCapacity: number | null;
  totalMemory: number | null;
  maxMemory: number | null;
};

export type PreferredLocale = {
  /** "pt-BR" */
  languageTag: string;
  /** "pt" */
  languageCode: string | null;
  /** "BR" */
  regionCode: string | null;
};
