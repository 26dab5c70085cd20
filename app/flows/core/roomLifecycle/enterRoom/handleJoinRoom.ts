/*
 * Decides whether a join request may go on to the pop-up that shows the room, without asking the
 * server for anything. The saga reads the microphone permission from the store: a refused one
 * leads to micPermissionInterrupt, otherwise JOIN_ROOM_POP_UP opens. The request is then reduced
 * to a single way in, which the reducer keeps in room.joinRoom.
 */
import { call, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { micPermissionInterrupt } from "@/push/device/micPermissionInterrupt";
import type { RoomRequests } from "@/requests/roomRequests";
import { navigate } from "@/routes/navigationService";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import type { JoinTarget } from "@/store/slices";

const actionRootName = "room/handleJoinRoom";
type Request = RoomRequests[typeof actionRootName];
type Completed = CompletedAction & { target?: JoinTarget };

/** Depends on which field is present, even if its value is empty. */
const readTarget = ({ source, ...way }: Request): JoinTarget => {
  // The order decides if several fields are present: linkKey wins over friendId, and roomId is
  // read only when both are absent.
  if ("linkKey" in way) return { linkKey: way.linkKey, source };
  if ("friendId" in way) return { friendId: way.friendId, source };
  return { roomId: way.roomId, source };
};

/** For every "Join" button of the app: shows the room before the user enters it. */
export const handleJoinRoom = basicSagaAction({
  actionRootName,
  *sagaFunction(request): Saga<Completed> {
    const { appUser }: State = yield select();
    const completed = { type: actionRootName, status: "COMPLETED" } as const;
    if (appUser.micPermissionStatus === "DENIED" || appUser.micPermissionStatus === "RESTRICTED") {
      yield call(micPermissionInterrupt, { context: actionRootName });
      // Without a target the reducer leaves room.joinRoom as it was, although the action still
      // counts as completed.
      return completed;
    }
    navigate("JOIN_ROOM_POP_UP");
    return { ...completed, target: readTarget(request) };
  },
  reducer: {
    COMPLETED: ({ room }, { target }) => {
      if (target) room.joinRoom = target;
    },
  },
});
