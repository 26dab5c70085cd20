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

/** Milliseconds until the room that was being entered has closed. Its closing would also close the explanation. */
const ROOM_GONE_AFTER = 200;

const explain = () => navigate("MIC_PERMISSION_DENIED_POP_UP");

function* explainOnceOutside(): Saga {
  yield delay(ROOM_GONE_AFTER);
  explain();
}

const getStatus = ({ appUser }: State) => appUser.micPermissionStatus;

/**
 * Call this before entering a room: `yield call(micPermissionInterrupt, { context: "room/joinRoom" })`. It returns if
 * the app may use the microphone. Otherwise it opens an explanation, and fails without an alert.
 */
export function* micPermissionInterrupt({ context }: { context: string }): Saga {
  const before: PermissionStatus = yield select(getStatus);
  if (before === "UNDETERMINED") {
    try {
      yield putAwait(request("device/requestMicPermission"));
    } catch {
      // The status below decides.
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
