/** Log records that show how a user got into a room and out of it. */
import { put, select } from "redux-saga/effects";
import { WENDLE_CONFIG } from "@/config/stage";
import { logAnythingAction } from "@/logging/logAnything";
import { redact } from "@/logging/redact";
import type { State } from "@/store/initialState";
import type { Saga } from "@/store/duck";
import { fromFeatures } from "@/api/fromFeatures";
import type { Run } from "./runRequest";

const roomActions = new Set([
  "room/connectRoomSocket",
  "room/endRoom",
  "room/exitRoom",
  "room/receiveActiveRoomDetails",
  "room/userAnsweredVoiceChat",
]);

/** In live builds one room in a hundred is enough. */
const isRecorded = (roomId: number | null) =>
  WENDLE_CONFIG.APP_STAGE !== "LIVE" || !roomId || roomId % 100 === 0;

export function* writeRoomStatus(
  { type, sagaUuid, fields }: Run,
  msg: "STARTED" | "COMPLETED" | "ERROR",
): Saga {
  if (!roomActions.has(type)) return;
  const { room }: State = yield select();
  if (!isRecorded(room.id)) return;
  const info = {
    sagaUuid,
    room: { id: room.id, isSelfEnding: room.isSelfEnding },
    userStatus: fromFeatures.getUserRoomState(),
    clientOccurredAt: new Date(),
    ...fields,
  };
  yield put(
    logAnythingAction("INFO", { action: type, msg, info: redact(info), ...(room.id && { roomId: room.id }) }),
  );
}
