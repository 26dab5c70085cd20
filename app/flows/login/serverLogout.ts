import { put } from "redux-saga/effects";
import { request } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { CurrentUserDeviceSignOutDocument } from "@/graphql/documents.generated";
import type { State } from "@/store/initialState";
import { msg } from "@/translation/tr";

const actionRootName = "authentication/serverLogout";

const setIsLoggingOut =
  (isServerLoggingOut: boolean) =>
  ({ login }: State) => {
    login.isServerLoggingOut = isServerLoggingOut;
  };

/** Signs this device out on the server, and then here. */
export const serverLogout = gqlSagaAction({
  actionRootName,
  gqlQuery: CurrentUserDeviceSignOutDocument,
  constructApiPayload: () => ({}),
  *normalizeResponse(): Saga<CompletedAction> {
    yield put(request("appUser/clientLogout", { loggedOutByUser: true }));
    return { type: actionRootName, status: "COMPLETED" };
  },
  reducer: {
    STARTED: setIsLoggingOut(true),
    COMPLETED: setIsLoggingOut(false),
    ERROR: setIsLoggingOut(false),
  },
  options: { errorAlert: msg("Log out failed. Please try again!") },
});
