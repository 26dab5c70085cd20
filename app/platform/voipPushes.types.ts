/** What the service for calls on iOS has to tell: its token, or a push. */
export type VoipEvent =
  { name: "registered"; token: string } | { name: "received"; payload: Record<string, string> };
