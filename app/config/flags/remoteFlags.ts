/*
 * Fetches the feature flags from the API host and, on success, puts them in the store and in
 * storage for the next start. A failed request is logged and yields null, which leaves the present
 * remote layer untouched.
 */
import { getHost, httpAddress, jsonHeaders } from "@/config/stage";
import { buildLogRecord } from "@/logging/logRecord";
import { store } from "@/atoms/atomStore";
import { getDeviceId } from "@/platform/getDeviceId";
import { fetchInTime } from "@/utils/fetchInTime";
import { isRecord } from "@/utils/isRecord";
import { pickDynamicKeys, remoteFlagsAtom } from "./dynamicFlags";
import { saveToStorage } from "./flagStorage";

/**
 * A symbol can't be equal to anything parsed from JSON, so a refused answer can't be mistaken for
 * a body.
 */
const NOT_OK = Symbol("not ok");

/** Sent directly rather than through the central store, whose log worker may not run yet. */
const logError = (msg: string, info: { err?: unknown } = {}) => {
  const record = buildLogRecord("UNEXPECTED_EVENT", { action: "FETCH_REMOTE_FEATURE_FLAGS", msg, info });
  // A failed log request is swallowed, since reporting it would take the same way again.
  fetch(httpAddress(getHost("functions"), "/functions/wendle-logger"), {
    method: "POST",
    headers: jsonHeaders,
    body: JSON.stringify(record),
  }).catch(() => undefined);
};

/** The backend's record of flags, or null after any failure. */
export const fetchRemoteFlags = async (): Promise<unknown> => {
  try {
    const body: unknown = await fetchInTime(
      httpAddress(getHost("api"), "/v1/public/feature-flags"),
      { headers: { ...jsonHeaders, "X-Device-Id": getDeviceId() } },
      async (answer) => (answer.ok ? answer.json() : NOT_OK),
    );
    if (body === NOT_OK) logError("RESPONSE_NOT_OK");
    else if (isRecord(body) && "featureFlags" in body) return body.featureFlags;
    else logError("UNEXPECTED_RESPONSE");
  } catch (err) {
    // The stack is sent because JSON.stringify turns a plain Error into an empty object.
    logError("REQUEST_ERR", { err: (err instanceof Error && err.stack) || err });
  }
  return null;
};

export const fetchAndUpdateRemoteFlags = () => {
  void fetchRemoteFlags().then((fetched) => {
    if (!fetched) return;
    // Only the picked keys reach the store and storage, both of which get the same object.
    const flags = pickDynamicKeys(fetched);
    store.set(remoteFlagsAtom, flags);
    saveToStorage("flags.remoteFlags", flags);
  });
};
