/*
 * Collects two logs, the store state and the GraphQL cache, and dispatches each as a redacted log
 * action. The caller gets the id at once and learns from `hasArrived` whether everything got
 * through.
 */
import { getClient } from "@/graphql/liveClient";
import { dispatchPlain, getState } from "@/store/liveStore";
import { getRandomId } from "@/platform/randomValues";
import { waitForArrival } from "@/logging/arrivals";
import { logAnythingAction } from "@/logging/logAnything";
import { redact } from "@/logging/redact";
import { getActionLog } from "@/logging/dev/actionLog";
import { getGqlLog } from "@/logging/dev/gqlLog";

/** Sends the latest actions and the app's state as four log records with a common id. */
export const sendStateDump = () => {
  const id = getRandomId();
  // The state is read before the loop dispatches, so it is the one from before the dump's own
  // actions.
  const parts: [string, unknown][] = [
    ["ACTION_LOG", getActionLog()],
    ["STORE_STATE", getState()],
    ["GQL_CACHE_STATE", getClient().extract()],
    ["GQL_OPERATIONS_LOG", getGqlLog()],
  ];
  const arrivals = parts.map(([name, info]) => {
    const action = logAnythingAction("INFO", {
      action: "STATE_DEBUGGER",
      msg: `${name} ${id}`,
      info: redact(info),
    });
    // Registered before the dispatch, so that an arrival reported during it is not missed.
    const arrival = waitForArrival(action);
    dispatchPlain(action);
    return arrival;
  });
  return { id, hasArrived: Promise.all(arrivals).then((each) => each.every(Boolean)) };
};
