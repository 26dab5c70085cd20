/** Tells the server which partner apps are installed on this phone. */
import { call, put, select } from "redux-saga/effects";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import {
  UpdateInstalledAppsDocument,
  type UpdateInstalledAppsMutationVariables,
} from "@/graphql/documents.generated";
import { logAnythingAction } from "@/logging/logAnything";
import { canOpenUrl } from "@/platform/links";
import { request } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import type { PartnerApp } from "@/store/slices";
import { isNotNull } from "@/utils/isNotNull";
import { getOwnDevice } from "./ownDevice";

const UPDATE = "UPDATE_INSTALLED_APPS";

function* isInstalled(app: PartnerApp): Saga<boolean> {
  if (!app.platformDeeplinkPrefix) return false;
  try {
    return yield call(canOpenUrl, app.platformDeeplinkPrefix);
  } catch (err) {
    yield put(
      logAnythingAction("UNEXPECTED_EVENT", {
        action: UPDATE,
        msg: "ERR_USING_CAN_OPEN_URL",
        err,
        info: { app },
      }),
    );
    return false;
  }
}

export const updateInstalledApps = gqlSagaAction({
  actionRootName: UPDATE,
  gqlQuery: UpdateInstalledAppsDocument,
  *constructApiPayload(): Saga<UpdateInstalledAppsMutationVariables> {
    const { appUser, entities }: State = yield select();
    const installedApps: number[] = [];
    for (const app of entities.allApps.values()) if (yield* isInstalled(app)) installedApps.push(app.id);
    // Comparable as texts, because both lists have the order of the server's catalogue.
    if (appUser.installedApps?.join() === installedApps.join())
      throw { msg: "Nothing to update", wendleExpected: true };
    return { ...(yield* getOwnDevice()), installedApps };
  },
  normalizeResponse: ({ data }): CompletedAction & { installedApps: number[] | null } => {
    const saved = data.updateDeviceUserInfoByUserIdAndDeviceId?.deviceUserInfo;
    if (!saved) throw { msg: "The server knows no such device of this user" };
    return {
      type: UPDATE,
      status: "COMPLETED",
      installedApps: saved.installedApps?.filter(isNotNull) ?? null,
    };
  },
  reducer: {
    COMPLETED: ({ appUser }, { installedApps }) => {
      appUser.installedApps = installedApps;
    },
  },
  options: {
    *onSuccess() {
      yield put(request("locks/pollServer"));
    },
  },
});
