import { delay, put, select, spawn } from "redux-saga/effects";
import { store } from "@/atoms/atomStore";
import { putAwait } from "@/ducks/effects/putAwait";
import { logAnythingAction } from "@/logging/logAnything";
import { request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { silentFailure, type Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import type { PermissionStatus } from "@/store/slices";

/** The closing of the room that was being entered would close the explanation too, if it were already open. */
const ROOM_GONE_AFTER = 200;

const explain = () => navigate("MIC_PERMISSION_DENIED_POP_UP");

function* explainOnceOutside(): Saga {
  yield delay(ROOM_GONE_AFTER);
  explain();
}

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
      // The status, read below, tells whether the user may go on.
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

  if (store.get(isInRoomAtom)) yield spawn(explainOnceOutside);
  else explain();
  throw silentFailure("Mic Permission Denied");
}
