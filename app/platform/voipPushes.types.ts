/** The push token for calls, call pushes, and what the user does on the call screen that iOS shows for each push. */
export type VoipEvent =
  | { name: "registered"; data: string }
  /** A push that arrives while the phone shows a call has the id of that call. */
  | { name: "received"; data: Record<string, string>; call: string }
  | { name: "answered" | "ended"; call: string }
  | { name: "muted"; data: boolean };
