import { useAtomValue } from "jotai";
import { createAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { pendingRoomLockStatusAtom, roomLockStatusAtom, roomSocketAtom } from "@/roomEngine/readModel/room";
import { msg, staticTr, t } from "@/translation/tr";

const announcements = {
  LOCKED: msg("You locked the room 🔐 Only invited friends can join."),
  UNLOCKED_FRIENDS_GROUPMATES: msg("You unlocked the room 🔓 Friends can join any time."),
};

/** Sends a change of the lock, and ignores presses until the room has confirmed it. */
const toggleLockStatus = () => {
  const socket = store.get(roomSocketAtom);
  const confirmed = store.get(roomLockStatusAtom);
  if (!socket || store.get(pendingRoomLockStatusAtom) !== confirmed) return;

  const lockStatus = confirmed === "LOCKED" ? "UNLOCKED_FRIENDS_GROUPMATES" : "LOCKED";
  store.set(pendingRoomLockStatusAtom, lockStatus);
  socket.sendMsg({ action: "UPDATE_ROOM_SETTINGS", lockStatus });
  createAlert({ mode: "SUCCESS", body: staticTr(t(announcements[lockStatus])) });
};

/** Whether only invited people can enter the room, or all friends. Shows the user's own change at once. */
export const useLockStatus = () => {
  const confirmed = useAtomValue(roomLockStatusAtom);
  const lockStatus = useAtomValue(pendingRoomLockStatusAtom);
  return { lockStatus, isUpdatingLockStatus: lockStatus !== confirmed, toggleLockStatus };
};
