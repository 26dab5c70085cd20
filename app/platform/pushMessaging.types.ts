export type PushMessage = {
  data: Record<string, string>;
  /** Android: how urgent it was when it was sent, and when it arrived. */
  originalPriority?: string;
  priority?: string;
};
