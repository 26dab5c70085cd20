import { call, delay, put, race, select, spawn } from "redux-saga/effects";
import { store } from "@/atoms/atomStore";
import { putAwait } from "@/ducks/effects/putAwait";
import { reportAnnouncedRoom } from "@/flows/core/roomLifecycle/enterRoom/connectRoomSocket";
import { giveBackPlace } from "@/flows/core/roomLifecycle/enterRoom/wayIn";
import { JoinableRoomDocument } from "@/graphql/documents.generated";
import { getSagaClient } from "@/graphql/liveClient";
import { request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { roomSocketConnectionStatusAtom } from "@/roomEngine/readModel/room";
import type { Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import type { PushPayloads } from "../pushPayloads";

type AnnouncedRoom = PushPayloads["PUSH_CONNECT_ROOM_SOCKET"] & { avatarUrl?: string };

/** For older calls the server is asked first whether the caller still waits. */
const FRESH_MS = 10_000;
/** If the server has not answered by then, the phone rings. */
const PATIENCE_MS = 3000;
const LINE_MS = 60_000;

const hasRoomEnded = async (roomId: number) => {
  const answer = await getSagaClient()
    .query({ query: JoinableRoomDocument, variables: { roomId }, fetchPolicy: "no-cache" })
    .catch(() => undefined);
  const { room, err } = answer?.data?.currentUserJoinableRoom ?? {};
  return Boolean(room?.endedAt || err?.includes("USER_JOINABLE_ROOM_ROOM_ENDED"));
};

/** Without a connection to the room, the user cannot answer, and the phone does not learn that the caller gave up. */
function* endRingWithoutLine(roomId: number): Saga {
  while (true) {
    yield delay(LINE_MS);
    const { room }: State = yield select();
    if (room.id !== roomId || !getPeerConnectionManager().isIncomingCall()) return;
    if (store.get(roomSocketConnectionStatusAtom) === "CONNECTED") continue;
    yield put(request("room/endRoom", { sessionEndedMsg: "UNEXPECTED", source: "PUSH_CONNECT_ROOM_SOCKET" }));
    return;
  }
}

/** Also true if the user is in this room already, because a room may be announced twice. */
const isTeammateAwaited = (roomId: number) => {
  const engine = getPeerConnectionManager();
  return engine.isMatchingInProgress() || engine.getRoomInfo().roomId === roomId;
};

const reportFailure = (roomId: number, msg: string) =>
  reportAnnouncedRoom({ roomId, mode: "PUSH" }, "PUSH_PROCESSING_FAILED", new Date(), { msg });

/** The server may find a teammate before it learns that the user has given up the search or closed the app. */
function* refuseTeammate(roomId: number): Saga {
  yield put(reportFailure(roomId, "The user is not looking for a teammate"));
  const { appUser }: State = yield select();
  // The user may be in the room with another phone.
  if (appUser.loginStatus !== "INACTIVE_DEVICE") yield* giveBackPlace(roomId);
}

/**
 * Makes the phone ring for a call, or enters the room of a found teammate. A push may arrive late, when the call is
 * over already. This returns only once the phone rings: earlier, Android may end an app that it started for the push.
 */
export function* pushConnectRoomSocket({ avatarUrl: _, ...room }: AnnouncedRoom): Saga {
  if (room.roomType === "MATCHING" && !isTeammateAwaited(room.roomId)) {
    yield* refuseTeammate(room.roomId);
    return;
  }
  if (Date.now() - Date.parse(room.createdAt) > FRESH_MS) {
    const { isOver } = yield race({ isOver: call(hasRoomEnded, room.roomId), late: delay(PATIENCE_MS) });
    if (isOver) {
      yield put(reportFailure(room.roomId, "The call is over"));
      return;
    }
  }
  yield putAwait(request("room/connectRoomSocket", { ...room, mode: "PUSH" }));
  if (getPeerConnectionManager().isInRoom()) yield spawn(endRingWithoutLine, room.roomId);
}
