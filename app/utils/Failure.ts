/** An error with a `reason` for the code that handles it. The message is for the logs. */
export class Failure<Reason extends string | null = string> extends Error {
  constructor(
    readonly reason: Reason,
    message: string,
  ) {
    super(message);
  }
}

export const reasonOf = (err: unknown): unknown => (err as { reason?: unknown } | null | undefined)?.reason;
