/**
 * An error that the app understands: a code and, where it helps, a sentence for the user. A code names
 * the call or the check first, then the reason: `USER_LEAVE_GROUP_NOT_MEMBER`.
 */
export class Refusal extends Error {
  readonly code: string;
  readonly status: number;

  constructor(code: string, { status = 400, text = "" }: { status?: number; text?: string } = {}) {
    super(`[halvo][${code}]${text && ` ${text}`}`);
    this.name = "Refusal";
    this.code = code;
    this.status = status;
  }
}

/** The body of every refused REST call, and of every 401. */
export const errorBody = (status: number, markedText: string) => ({
  err: { code: status, err: markedText, msg: markedText },
});

export const unknownError = "[halvo][UNKNOWN_ERR]";
