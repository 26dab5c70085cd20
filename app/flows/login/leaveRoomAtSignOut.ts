import { put, select, take } from "redux-saga/effects";
import { store } from "@/atoms/atomStore";
import { userJourneyBeforeMatchingAtom } from "@/flows/core/matching/logMatchingUserJourney";
import { pendingMatchingPurchaseAtom } from "@/flows/core/matching/pendingMatchingPurchaseAtom";
import { request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { Duck, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { OrderedMap } from "@/utils/OrderedMap";

/** The user leaves with the first moment of a sign-out, not with its end. */
const getUser = ({ appUser, login }: State) =>
  appUser.loginStatus === "LOGGED_IN" && !login.isClientLoggingOut ? String(appUser.id) : null;

/** At once, and without the server, which may no longer listen to this phone. */
function* leaveRoom(): Saga {
  const engine = getPeerConnectionManager();
  if (!engine.isInRoom()) return;
  const { roomId = null } = engine.getRoomInfo();
  try {
    engine.sendToRoom({ action: "END", endedMsg: "USER_ENDED" });
  } catch {
    // The room server notices by itself, only later.
  }
  void engine.endRoom(roomId, "USER_ENDED", "SIGN_OUT");
  if (roomId)
    yield put(request("room/exitRoom", { roomId, skipDialogAndFeedback: true, roommates: OrderedMap() }));
}

/** The next user neither waits for the last one's teammate nor pays for one. */
const leaveQueue = () => {
  const engine = getPeerConnectionManager();
  if (engine.isMatchingInProgress()) engine.cancelMatching();
  store.set(pendingMatchingPurchaseAtom, null);
  store.set(userJourneyBeforeMatchingAtom, null);
};

/**
 * Whichever way a session ends: nobody is heard, rung or matched on a phone where they are not signed in. A call may
 * come in while the sign-out is still under way.
 */
export const leaveRoomAtSignOut: Duck<never> = {
  *saga(): Saga {
    let known: string | null = null;
    while (true) {
      const present = getUser(yield select());
      const hasLeft = known !== null && present !== known;
      if (hasLeft) leaveQueue();
      if (hasLeft || present === null) yield* leaveRoom();
      known = present;
      yield take("*");
    }
  },
  reducer: (state) => state,
};
