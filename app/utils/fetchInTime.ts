const TIME_LIMIT_MS = 30_000;

/** One request, with its answer read to the end. It ends, one way or the other. */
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
    // What came and cannot be read is no fault of the line.
    if (err instanceof SyntaxError) throw err;
    // Every browser and phone has an error of its own for a lost line.
    throw new TypeError("Network request failed", { cause: err });
  } finally {
    clearTimeout(timer);
  }
};
