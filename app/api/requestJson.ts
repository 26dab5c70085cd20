import { wendleVersion } from "@/config/stage";

const TIME_LIMIT_MS = 30_000;

type JsonRequest = { token?: string | null; method: string; body?: string };

/** One request with a JSON answer. It ends, one way or the other. */
export const requestJson = async (address: string, { token, method, body }: JsonRequest) => {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), TIME_LIMIT_MS);
  try {
    const answer = await fetch(address, {
      method,
      headers: {
        Accept: "application/json",
        "Content-Type": "application/json",
        "X-Client-Version": wendleVersion,
        ...(token && { Authorization: `Bearer ${token}` }),
      },
      body,
      signal: abort.signal,
    });
    const json: unknown = await answer.json();
    return { isOk: answer.status >= 200 && answer.status <= 299, json };
  } catch (err) {
    if (abort.signal.aborted) throw { msg: "REQUEST_TIMED_OUT" };
    throw err;
  } finally {
    clearTimeout(timer);
  }
};
