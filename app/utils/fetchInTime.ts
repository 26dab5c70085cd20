const TIME_LIMIT_MS = 30_000;

/** Sends one request and reads the whole answer, or fails after half a minute. */
export const fetchInTime = async <Answer>(
  address: string,
  options: RequestInit,
  read: (answer: Response) => Promise<Answer>,
): Promise<Answer> => {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), TIME_LIMIT_MS);
  try {
    return await read(await fetch(address, { ...options, signal: abort.signal }));
  } catch (err) {
    if (abort.signal.aborted) throw { msg: "REQUEST_TIMED_OUT" };
    // The server has answered, but not with JSON.
    if (err instanceof SyntaxError) throw err;
    // Browsers and phones have different errors for a lost connection. The rest of the app knows only this one.
    throw new TypeError("Network request failed", { cause: err });
  } finally {
    clearTimeout(timer);
  }
};
