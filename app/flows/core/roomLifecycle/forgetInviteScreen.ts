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

type Progress = { type: string; status?: unknown; source?: unknown };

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
    yield takeEvery(isEnteringRoom, (action: Progress) => {
      if (isPlayWithFriends(action) === (action.status === "ERROR"))
        store.set(openInviteScreenAtRoomStartAtom, false);
    });
  },
  reducer: (state) => state,
};
