/*
 * A button press first removes its notification and then does what its key says: opens the
 * invitation, keeps the room or ends it. A key that matches none of these does nothing more.
 */
import { call, put, select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { closeEndRoomPopUp } from "@/flows/core/roomLifecycle/endRoomPopUp";
import { cancelNotification, hideNotificationDrawer } from "@/platform/notifications";
import { request } from "@/requests/request";
import { navigateTop } from "@/routes/navigationService";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { inTurnOf } from "./notificationIds";

const TAP = "notification/handleNotificationActionTap";

/** Handles a tap on a button of a notification. The room engine handles the buttons of calls. */
export const handleNotificationActionTap = basicSagaAction({
  actionRootName: TAP,
  *sagaFunction({ key, launchActivity, notificationId }): Saga<CompletedAction> {
    const { room }: State = yield select();
    // The removal goes through `inTurnOf` under the notification's own id. Without an id there is
    // nothing to remove.
    if (notificationId) yield call(inTurnOf, notificationId, () => cancelNotification(notificationId));
    if (launchActivity) hideNotificationDrawer();

    if (key === "NOTIFICATION_ACTION_INVITE_FRIENDS") {
      // As long as the room is matching, a pop-up takes the place of the invite screen.
      const screen = room.type === "MATCHING" ? "INVITE_DISABLED_POP_UP" : "INVITE_FRIENDS_TO_ROOM";
      navigateTop("ROOM", { screen, params: {} });
    }
    if (key === "NOTIFICATION_ACTION_STAY_IN_ROOM") closeEndRoomPopUp();
    if (key === "NOTIFICATION_ACTION_LEAVE_ROOM") {
      closeEndRoomPopUp();
      yield put(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source: key }));
    }
    return { type: TAP, status: "COMPLETED" };
  },
});
