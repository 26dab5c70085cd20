import { put, select, take } from "redux-saga/effects";
import { store } from "@/atoms/atomStore";
import { userJourneyBeforeMatchingAtom } from "@/flows/core/matching/logMatchingUserJourney";
import { pendingMatchingPurchaseAtom } from "@/flows/core/matching/pendingMatchingPurchaseAtom";
import { request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { Duck, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { OrderedMap } from "@/utils/OrderedMap";

/** Null from the beginning of a sign-out, not only after its end. */
const getUser = ({ appUser, login }: State) =>
  appUser.loginStatus === "LOGGED_IN" && !login.isClientLoggingOut ? String(appUser.id) : null;

/** Does not wait for the server, which may already refuse this phone's requests. */
function* leaveRoom(): Saga {
  const engine = getPeerConnectionManager();
  if (!engine.isInRoom()) return;
  const { roomId = null } = engine.getRoomInfo();
  try {
    engine.sendToRoom({ action: "END", endedMsg: "USER_ENDED" });
  } catch {
    // The room server will notice it later.
  }
  void engine.endRoom(roomId, "USER_ENDED", "SIGN_OUT");
  if (roomId)
    yield put(request("room/exitRoom", { roomId, skipDialogAndFeedback: true, roommates: OrderedMap() }));
}

/** Otherwise the next user would wait for the teammate that this one was looking for, and pay for it. */
const leaveQueue = () => {
  const engine = getPeerConnectionManager();
  if (engine.isMatchingInProgress()) engine.cancelMatching();
  store.set(pendingMatchingPurchaseAtom, null);
  store.set(userJourneyBeforeMatchingAtom, null);
};

/**
 * Ends rooms, calls and matching when the user is no longer signed in, whatever the reason. Also ends calls that arrive
 * while nobody is signed in, or during the sign-out.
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
