import { put, select } from "redux-saga/effects";
import { putAwait } from "@/ducks/effects/putAwait";
import { logAnythingAction } from "@/logging/logAnything";
import { request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import type { ErrorRecord, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import type { PermissionStatus } from "@/store/slices";

const getStatus = ({ appUser }: State) => appUser.micPermissionStatus;

/**
 * Stands before every way into a room: `yield call(micPermissionInterrupt, { context: "room/joinRoom" })`. It goes
 * on once the microphone may be used; else it shows what to do about it, and fails without an alert.
 */
export function* micPermissionInterrupt({ context }: { context: string }): Saga {
  const before: PermissionStatus = yield select(getStatus);
  if (before === "UNDETERMINED") {
    try {
      yield putAwait(request("device/requestMicPermission"));
    } catch {
      // Whether the user may go on, the status tells.
    }
  }
  const after: PermissionStatus = yield select(getStatus);
  const info = { context, micPermissionStatusBefore: before, micPermissionStatusAfter: after };
  yield put(
    logAnythingAction("INFO", {
      action: "micPermissionInterrupt",
      msg: "MIC_PERMISSION_INTERRUPT_TRIGGERED",
      info,
    }),
  );
  if (after === "AUTHORIZED") return;

  navigate("MIC_PERMISSION_DENIED_POP_UP");
  const refusal: ErrorRecord = {
    msg: "Mic Permission Denied",
    wendleExpected: true,
    suppressErrorAlert: true,
  };
  throw refusal;
}
