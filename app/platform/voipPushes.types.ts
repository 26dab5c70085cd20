/** What iOS tells of calls: its token and pushes, and what the user does with the call that each push brings up. */
export type VoipEvent =
  | { name: "registered"; data: string }
  | { name: "received"; data: Record<string, string> }
  | { name: "answered" | "ended" }
  | { name: "muted"; data: boolean };
