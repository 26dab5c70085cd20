/*
 * Ends a room to which the user cannot return and then says so in a notice. The saga logs a
 * snapshot of the room, closes the action sheet, requests the end of the room, waits until that is
 * over and only then puts the notice.
 */
import { all, put, select, take } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { logAnythingAction } from "@/logging/logAnything";
import { redact } from "@/logging/redact";
import { change, request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { withoutRoomToken } from "@/roomEngine/socket/roomToken";
import { disconnectedNotice } from "../disconnectedNotice";
import { callKeepInfoAtom } from "@/roomEngine/readModel/callDisplay";
import { store } from "@/atoms/atomStore";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

const actionRootName = "room/handleTokenExpired";

/**
 * ERROR counts too, because a wait for COMPLETED alone would never finish if the end of the room
 * failed, and the notice would not be shown. The `take` with this test is listed before the `put`,
 * so it is already listening if the end is reported at once.
 */
const isEndOver = ({ type, status }: { type: string; status?: unknown }) =>
  type === "room/endRoom" && (status === "COMPLETED" || status === "ERROR");

/** The room's address has expired, so the user cannot reconnect. */
export const handleTokenExpired = basicSagaAction({
  actionRootName,
  *sagaFunction({ sagaUuid, socketUrl }): Saga<CompletedAction> {
    const { room }: State = yield select();
    const engine = getPeerConnectionManager();
    // Collected before the room is ended, since the end changes values in it, such as
    // `isSelfEnding`.
    const info = {
      sagaUuid,
      callKeep: store.get(callKeepInfoAtom),
      room: {
        id: room.id,
        isAccepted: !engine.isIncomingCall(),
        isSelfEnding: room.isSelfEnding,
        socketUrl: withoutRoomToken(socketUrl),
      },
      userStatus: engine.getUserRoomState(),
      clientOccurredAt: new Date(),
    };
    yield put(
      logAnythingAction("INFO", {
        action: actionRootName,
        msg: "RUN",
        info: redact(info),
        ...(room.id && { roomId: room.id }),
      }),
    );
    yield put(change("CLOSE_ACTIVE_ACTION_SHEET"));
    // Waits, because the end of the room removes its notifications, which would include this one.
    yield all([
      take(isEndOver),
      put(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source: "HANDLE_TOKEN_EXPIRED" })),
    ]);
    yield put(disconnectedNotice());
    return { type: actionRootName, status: "COMPLETED" };
  },
});
