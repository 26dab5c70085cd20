import { call, put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { logAnythingAction } from "@/logging/logAnything";
import { getDiskUsage, type DiskUsage } from "@/platform/fileSizes";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

const LOG = "device/logDiskUsage";
const DAY_MS = 24 * 60 * 60 * 1000;

/** Logs how full the phone's disk is, once a day at most. */
export const logDiskUsage = basicSagaAction({
  actionRootName: LOG,
  *sagaFunction(): Saga<CompletedAction & { skipped: boolean }> {
    const { persistedAcrossUpdates }: State = yield select();
    const last = persistedAcrossUpdates.deviceLastTimeDiskUsageLoggedAt;
    if (last && Date.now() - Date.parse(last) < DAY_MS)
      return { type: LOG, status: "COMPLETED", skipped: true };
    const info: DiskUsage = yield call(getDiskUsage);
    yield put(logAnythingAction("INFO", { action: LOG, msg: "DISK_USAGE", info }));
    return { type: LOG, status: "COMPLETED", skipped: false };
  },
  reducer: {
    COMPLETED: ({ persistedAcrossUpdates }, { skipped }) => {
      if (!skipped) persistedAcrossUpdates.deviceLastTimeDiskUsageLoggedAt = new Date().toISOString();
    },
  },
});
