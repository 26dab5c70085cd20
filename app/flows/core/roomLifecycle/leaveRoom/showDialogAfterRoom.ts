import { call, select } from "redux-saga/effects";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { waitFor } from "@/ducks/effects/waitFor";
import { ShowDialogAfterRoomDocument } from "@/graphql/documents.generated";
import { navigate } from "@/routes/navigationService";
import { isInCoreRoute } from "@/routes/routeSelectors";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

const actionRootName = "appUser/showDialogAfterRoom";

const dialogs: Record<string, (() => void) | undefined> = {
  RATE_APP: () => navigate("ENJOYING_PLIO_POP_UP", { dialogType: "RATE_APP", source: "ROOM" }),
  INVITE_FRIENDS: () => navigate("INVITE_FRIENDS_POP_UP"),
  SOCIAL_PROMOTION: undefined,
};

/** Asks the server which dialog to show after this room, and opens it once the user is back at the tabs. */
export const showDialogAfterRoom = gqlSagaAction({
  actionRootName,
  gqlQuery: ShowDialogAfterRoomDocument,
  constructApiPayload: ({ roomId }) => ({ roomId }),
  *normalizeResponse({ data }): Saga<CompletedAction> {
    const type = data.currentUserShowDialogAfterRoom?.oDialogType;
    if (type && !(type in dialogs)) throw { msg: "SHOW_DIALOG_AFTER_ROOM_UNKNOWN_DIALOG_TYPE" };
    const show = type && dialogs[type];
    if (show) {
      const userId: number | null = yield select(({ appUser }: State) => appUser.id);
      const hasSignedOut = ({ appUser }: State) => appUser.id !== userId;
      yield call(waitFor, (state) => isInCoreRoute(state) || hasSignedOut(state));
      if (!hasSignedOut(yield select())) show();
    }
    return { type: actionRootName, status: "COMPLETED" };
  },
});
