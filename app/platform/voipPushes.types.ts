/** What iOS tells of calls: its token and pushes, and what the user does with the call that each push brings up. */
export type VoipEvent =
  | { name: "registered"; data: string }
  /** A push that comes while the phone shows a call goes by that call's id. */
  | { name: "received"; data: Record<string, string>; call: string }
  | { name: "answered" | "ended"; call: string }
  | { name: "muted"; data: boolean };
