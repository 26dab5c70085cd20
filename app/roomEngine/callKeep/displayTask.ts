import { fromPromise } from "xstate";
import type { MachineLog } from "../dependencies/machineLog";

/** One request to the phone. A failure is only logged, so that the machine goes on. */
export const displayTask = fromPromise(
  async ({ input: { log, request } }: { input: { log: MachineLog; request: () => Promise<void> } }) => {
    try {
      await request();
    } catch (err) {
      log({ category: "UNKNOWN_EVENT", msg: "CALL_KEEP_DISPLAY_FAILED", err });
    }
  },
);
