/** The way to the user-room machine for everything outside the machines. */
import { store } from "@/atoms/atomStore";
import { loggingAtom } from "../dependencies/dependencyAtoms";
import { userRoomActorAtom } from "../dependencies/userRoomActorAtom";
import type { UserRoomEvent } from "../userRoom/userRoomTypes";
import type { UserRoomSnapshot } from "../userRoom/userRoomSnapshot";

/** The machine has handled the event when this returns. */
export const sendUserRoomEvent = (event: UserRoomEvent) => {
  store.set(userRoomActorAtom, event);
};

export const getUserRoomSnapshot = (): UserRoomSnapshot => store.get(userRoomActorAtom);

export const waitForUserRoomState = (
  predicate: (userRoom: UserRoomSnapshot) => boolean,
  timeoutMs = 10_000,
): Promise<UserRoomSnapshot> =>
  new Promise((resolve, reject) => {
    const present = getUserRoomSnapshot();
    if (predicate(present)) {
      resolve(present);
      return;
    }
    const end = () => {
      clearTimeout(timer);
      unsubscribe();
    };
    const timer = setTimeout(() => {
      end();
      const record = { category: "UNEXPECTED_EVENT", msg: "Timed out waiting for state" } as const;
      store.get(loggingAtom)?.log(record);
      reject(new Error(`Timed out waiting for state change after ${timeoutMs} milliseconds`));
    }, timeoutMs);
    const unsubscribe = store.sub(userRoomActorAtom, () => {
      const userRoom = getUserRoomSnapshot();
      if (!predicate(userRoom)) return;
      end();
      resolve(userRoom);
    });
  });

/** Also true for a room that has just ended. */
export const checkIsInRoom = (): boolean => {
  const userRoom = getUserRoomSnapshot();
  return userRoom.matches("IN_ROOM") && Boolean(userRoom.context.roomActor);
};
