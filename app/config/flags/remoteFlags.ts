import { getHost, httpAddress, wendleVersion } from "@/config/stage";
import { buildLogRecord } from "@/logging/logRecord";
import { store } from "@/atoms/atomStore";
import { getDeviceId } from "@/platform/getDeviceId";
import { fetchInTime } from "@/utils/fetchInTime";
import { pickDynamicKeys, remoteFlagsAtom } from "./dynamicFlags";
import { saveToStorage } from "./flagStorage";

const NOT_OK = Symbol("not ok");

const headers = {
  Accept: "application/json",
  "Content-Type": "application/json",
  "X-Client-Version": wendleVersion,
};

/** Posted directly: flags are fetched whether or not the store and its log worker run. */
const logError = (msg: string, info: { err?: unknown } = {}) => {
  const record = buildLogRecord("UNEXPECTED_EVENT", { action: "FETCH_REMOTE_FEATURE_FLAGS", msg, info });
  fetch(httpAddress(getHost("functions"), "/functions/wendle-logger"), {
    method: "POST",
    headers,
    body: JSON.stringify(record),
  }).catch(() => undefined);
};

/** The backend's record of flags, or null after any failure. */
export const fetchRemoteFlags = async (): Promise<unknown> => {
  try {
    const body: unknown = await fetchInTime(
      httpAddress(getHost("api"), "/v1/public/feature-flags"),
      { headers: { ...headers, "X-Device-Id": getDeviceId() } },
      async (answer) => (answer.ok ? answer.json() : NOT_OK),
    );
    if (body === NOT_OK) logError("RESPONSE_NOT_OK");
    else if (typeof body === "object" && body !== null && "featureFlags" in body) return body.featureFlags;
    else logError("UNEXPECTED_RESPONSE");
  } catch (err) {
    logError("REQUEST_ERR", { err: (err instanceof Error && err.stack) || err });
  }
  return null;
};

export const fetchAndUpdateRemoteFlags = () => {
  void fetchRemoteFlags().then((fetched) => {
    if (!fetched) return;
    const flags = pickDynamicKeys(fetched);
    store.set(remoteFlagsAtom, flags);
    saveToStorage("flags.remoteFlags", flags);
  });
};
