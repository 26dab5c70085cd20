export type UpdateCheck = {
  isAvailable: boolean;
  /** Present when an update is available. */
  manifest?: { id: string; createdAt?: string; launchAssetUrl?: string };
};

export type UpdateLogEntry = {
  /** Milliseconds since the epoch. */
  timestamp: number;
  level: string;
  message: string;
  [field: string]: unknown;
};
