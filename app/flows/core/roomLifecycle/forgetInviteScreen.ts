import { takeEvery } from "redux-saga/effects";
import type { Duck } from "@/store/duck";
import { openInviteScreenAtRoomStartAtom } from "@/routes/openInviteScreenAtRoomStartAtom";
import { store } from "@/atoms/atomStore";
import { createRoomSources } from "@/routes/createRoomSources";

const START = "room/createRoomAndInvite";
const waysIntoRooms = new Set([
  START,
  "room/createRoomAndRing",
  "room/joinRoom",
  "room/userAnsweredVoiceChat",
]);

type Progress = { type: string; status?: unknown; source?: unknown; sagaUuid?: unknown };

const isPlayWithFriends = ({ type, source }: Progress) =>
  type === START && Object.values(createRoomSources).some(({ friends }) => friends === source);

const isEnteringRoom = ({ type, status }: Progress) =>
  waysIntoRooms.has(type) && (status === "STARTED" || status === "ERROR");

/**
 * A user who starts a room with friends is shown the invitations as soon as the room is open. This is cancelled when
 * the room fails to start or another one takes its place, so that the invitations do not open in a later room.
 */
export const forgetInviteScreen: Duck<never> = {
  *saga() {
    let latest: unknown;
    yield takeEvery(isEnteringRoom, (action: Progress) => {
      const hasFailed = action.status === "ERROR";
      if (!hasFailed) latest = action.sagaUuid;
      // The user has left that room and started another one, which still needs the invitations.
      else if (action.sagaUuid !== latest) return;
      if (isPlayWithFriends(action) === hasFailed) store.set(openInviteScreenAtRoomStartAtom, false);
    });
  },
  reducer: (state) => state,
};
