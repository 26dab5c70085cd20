/** Access to the user-room machine, for everything outside the machines. */
import { store, watchAtom } from "@/atoms/atomStore";
import { reasonOf } from "@/utils/Failure";
import { waitUntil } from "@/utils/waitUntil";
import { loggingAtom } from "../dependencies/dependencyAtoms";
import { userRoomActorAtom } from "../dependencies/userRoomActorAtom";
import type { UserRoomEvent } from "../userRoom/userRoomTypes";
import type { UserRoomSnapshot } from "../userRoom/userRoomSnapshot";

/** Synchronous: the machine has handled the event when this returns. */
export const sendUserRoomEvent = (event: UserRoomEvent) => {
  store.set(userRoomActorAtom, event);
};

export const getUserRoomSnapshot = (): UserRoomSnapshot => store.get(userRoomActorAtom);

export const waitForUserRoomState = (
  predicate: (userRoom: UserRoomSnapshot) => boolean,
  timeoutMs = 10_000,
): Promise<UserRoomSnapshot> => {
  const reached = waitUntil(watchAtom(userRoomActorAtom), predicate, { timeoutMs });
  reached.catch((err: unknown) => {
    if (reasonOf(err) === "TIMED_OUT")
      store.get(loggingAtom)?.log({ category: "UNEXPECTED_EVENT", msg: "Timed out waiting for state" });
  });
  return reached;
};

/** Also true for a moment after the room has ended. */
export const checkIsInRoom = (): boolean => {
  const userRoom = getUserRoomSnapshot();
  return userRoom.matches("IN_ROOM") && Boolean(userRoom.context.roomActor);
};
