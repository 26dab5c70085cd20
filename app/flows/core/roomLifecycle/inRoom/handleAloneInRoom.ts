/*
 * Decides what happens when the roommates have gone or are present. An unanswered call and a match
 * are ended through `room/endRoom`, while in other rooms the user is asked with a pop-up. Once
 * roommates are present, that pop-up and the room's notification are withdrawn.
 */
import { put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { closeEndRoomPopUp, openEndRoomPopUp } from "../endRoomPopUp";

const actionRootName = "room/handleAloneInRoom";

const endRoom = (source: string) => put(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source }));

/** Makes sure that users do not stay by accident in a room that the others have left. */
export const handleAloneInRoom = basicSagaAction({
  actionRootName,
  *sagaFunction({ hasRoommates }): Saga<CompletedAction> {
    const { room }: State = yield select();
    const completed = { type: actionRootName, status: "COMPLETED" } as const;
    // Checked first, because an unanswered call ends without a question whatever the type of the
    // room. With roommates present, it is left as it is.
    if (getPeerConnectionManager().isIncomingCall()) {
      if (!hasRoommates) yield endRoom("HANDLE_ALONE_IN_ROOM_UNANSWERED_CALL");
    } else if (hasRoommates) {
      closeEndRoomPopUp({ onlyIfNotUserTriggered: true });
      yield put(request("notification/cancelLocalNotifications", { id: "PUSH_VOICE_ROOM_UPDATES" }));
    } else if (room.type === "MATCHING") yield endRoom("HANDLE_ALONE_IN_ROOM_MATCHING_ENDED");
    else openEndRoomPopUp({ userTriggered: false });
    return completed;
  },
});
