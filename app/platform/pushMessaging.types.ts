export type PushMessage = {
  data: Record<string, string>;
  /** Android only. "high" or "normal", as it was sent and as it arrived. */
  originalPriority?: string;
  priority?: string;
};
