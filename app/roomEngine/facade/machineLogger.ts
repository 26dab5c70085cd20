/** Sends the machines' log records, with the state of the whole engine. */
import { logAnything } from "@/logging/logAnything";
import { redact } from "@/logging/redact";
import type { MachineLogRecord, StateLogRecord } from "../dependencies/machineLog";
import { getUserRoomLogPayload } from "./getUserRoomLogPayload";

/**
 * Reads the engine's state at the moment of the call. Of the snapshots only `value` goes into the
 * record, along with the picked context, and the event passes through `redact` first. Keep to this
 * when adding fields.
 */
export const log = ({ category, msg, err, connectionId, event, ...ids }: MachineLogRecord) => {
  const { roommateId } = ids;
  const payload = getUserRoomLogPayload(roommateId, ids.roomId, event);
  const { userRoomState, roomState, roommateState, callKeepState, context, roomId } = payload;
  logAnything(category, {
    action: "USER_ROOM_STATE_MACHINE",
    msg,
    err,
    roomId,
    connectionId,
    info: {
      roommateId,
      userRoomState: userRoomState.value,
      roomState: roomState?.value ?? "NOT_IN_ROOM",
      ...(roommateId !== undefined && { roommateState }),
      callKeepState: callKeepState?.value ?? "MISSING",
      event: redact(event),
      context,
    },
  });
};

/**
 * Passes the record on unchanged as INFO, without the engine state that `log` adds.
 */
export const stateLog = (record: StateLogRecord) => logAnything("INFO", record);
