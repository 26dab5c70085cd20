/** A failure that the app answers by its `reason`; the message is for people who read the logs. */
export class Failure<Reason extends string | null = string> extends Error {
  constructor(
    readonly reason: Reason,
    message: string,
  ) {
    super(message);
  }
}

export const reasonOf = (err: unknown): unknown => (err as { reason?: unknown } | null | undefined)?.reason;
