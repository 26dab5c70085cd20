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
 * Who plays with friends is to invite them as soon as the room is there. That wish ends when this room fails to
 * start, and when another one takes its place; it must not open the invitations of some later room.
 */
export const forgetInviteScreen: Duck<never> = {
  *saga() {
    let latest: unknown;
    yield takeEvery(isEnteringRoom, (action: Progress) => {
      const hasFailed = action.status === "ERROR";
      if (!hasFailed) latest = action.sagaUuid;
      // Who has turned round and starts anew still wants it, however the first room goes on.
      else if (action.sagaUuid !== latest) return;
      if (isPlayWithFriends(action) === hasFailed) store.set(openInviteScreenAtRoomStartAtom, false);
    });
  },
  reducer: (state) => state,
};
