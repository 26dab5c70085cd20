import { select } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { navigate } from "@/routes/navigationService";
import { getCurrentTab, isScreenOpen } from "@/routes/routeSelectors";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { OrderedSet } from "@/utils/OrderedSet";

const actionRootName = "msgs/openMessaging";

/**
 * Opens a conversation from anywhere in the app. It opens above the friends tab, so that the back button leads there,
 * but above the search for a teammate if that is open. An open conversation screen is kept, with what has been typed.
 */
export const openMessaging = basicSagaAction({
  actionRootName,
  *sagaFunction(): Saga<CompletedAction> {
    const state: State = yield select();
    if (
      getCurrentTab(state) !== "FRIENDS_TAB" &&
      !isScreenOpen(state, "IN_QUEUE") &&
      !isScreenOpen(state, "MSG")
    )
      navigate("CORE", { screen: "FRIENDS_TAB" });
    navigate("MSG", { screen: "MSG_SCREEN" });
    return { type: actionRootName, status: "COMPLETED" };
  },
  reducer: {
    STARTED: ({ msgs }, { selectedGroupId, selectedGroupMsgOrder, friendId }) => {
      msgs.selectedGroupMsgOrder = null;
      if (selectedGroupId != null) {
        msgs.selectedGroupId = selectedGroupId;
        msgs.selectedGroupMsgOrder = selectedGroupMsgOrder ?? null;
        msgs._newGroupFriendIds = OrderedSet();
      } else if (friendId != null) {
        msgs.selectedGroupId = null;
        msgs._newGroupFriendIds = OrderedSet([friendId]);
      }
    },
  },
});
