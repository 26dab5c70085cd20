/** Does what the engine needs from the app's store while the user is in a room. */
import { followRoommates } from "@/flows/core/roomLifecycle/inRoom/followRoommates";
import type { RoomState } from "@/requests/roomRequests";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import type { State } from "@/store/initialState";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { roomSocketAtom } from "@/roomEngine/readModel/room";
import { store } from "@/atoms/atomStore";

export const post = async (path: string, body: object) => {
  const answer = await fetch(path, { method: "POST", body: JSON.stringify(body) });
  // `fetch` rejects only when no response comes, so an error status has to be turned into an
  // exception here.
  if (!answer.ok) throw new Error(`${path}: ${answer.status}`);
  return answer.json();
};

/**
 * Installs a store whose `dispatch` leads the engine's actions to the functions below. The
 * returned `endRoom` is the same one that those actions use, so both share `isEnding`.
 */
export const startLifecycle = (userId: number, onLog: (record: unknown) => void) => {
  const manager = getPeerConnectionManager();
  // Asked anew each time, because the room may have changed or ended since the last action.
  const getRoomId = () => manager.getRoomInfo().roomId;
  let isEnding = false;

  const processRoomState = async ({ sessionEndedMsg, roommates = {} }: RoomState) => {
    const roomId = getRoomId();
    if (roomId === undefined) return;
    // A message that carries a reason for the end is not used to follow roommates any more.
    if (sessionEndedMsg) await endRoom(sessionEndedMsg);
    else await followRoommates(roomId, userId, roommates);
  };

  const endRoom = async (sessionEndedMsg: string) => {
    // The flag is set before anything is awaited, so a second call during the ending returns here
    // and "leave" is posted once.
    if (isEnding || !manager.isInRoom()) return;
    isEnding = true;
    // Undefined when the user leaves while still entering.
    const roomId = getRoomId();
    if (sessionEndedMsg === "USER_ENDED")
      store.get(roomSocketAtom)?.sendMsg({ action: "END", endedMsg: sessionEndedMsg });
    // The socket's "END" is lost when the user leaves before the socket has opened.
    if (roomId !== undefined) void post("leave", { roomId, userId });
    // The flag is reset even if the manager fails, otherwise no later room could be ended.
    await manager.endRoom(roomId ?? null, sessionEndedMsg, "HEARING_PAGE").finally(() => (isEnding = false));
  };

  const renewConnection = (roommateId: number, connectionId: number) => {
    const roomId = getRoomId();
    // While the room is being ended, a broken link must not ask for a new connection.
    if (isEnding || roomId === undefined) return;
    void manager.closePeerConnection(roomId, roommateId, "RECONNECTING");
    store.get(roomSocketAtom)?.sendMsg({ action: "P2P_UNEXPECTED_DISCONNECTION", connectionId });
  };

  // Actions of other types are ignored.
  const handle = async (action: PlainAction) => {
    if (action.type === "room/processRoomStateChanged") await processRoomState(action.socketMsg as RoomState);
    if (action.type === "room/endRoom") await endRoom(String(action.sessionEndedMsg));
    if (action.type === "room/handleTokenExpired") await endRoom("USER_ENDED");
    if (action.type === "room/peerConnectionDisconnected")
      renewConnection(Number(action.roommateId), Number(action.connectionId));
    if (action.type === "LOG_ANYTHING") onLog(action);
  };

  setLiveStore({
    dispatch: (action) => {
      // `handle` is async, so whatever it throws arrives here as a rejection and is logged with
      // its action. `dispatch` itself returns without waiting for the work.
      handle(action).catch((err: unknown) => onLog({ action, err }));
      return action;
    },
    // The state holds `appState` and nothing else, and `subscribe` never reports a change.
    getState: () => ({ appState: "active" }) as State,
    subscribe: () => () => {},
  });
  return { endRoom };
};
