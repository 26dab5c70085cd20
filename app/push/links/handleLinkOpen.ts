import { call, put } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { change } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import { handleLinkAction } from "./handleLinkAction";
import { openLink } from "./openLink";
import { readLink, type LinkAction } from "./readLink";

const actionRootName = "deepLink/handleLinkOpen";

/** Every link on its own: several can wait for the same sign-in. */
export const handleLinkOpen = basicSagaAction({
  actionRootName,
  *sagaFunction({ url, install, installReferrer, isLaunchLink }): Saga<CompletedAction> {
    const report = openLink({ url, install, installReferrer });
    try {
      // Only what the app cannot read itself has to wait for the server.
      const action: LinkAction | null = (url && readLink(url)) || (yield report);
      if (action) yield call(handleLinkAction, action);
    } finally {
      if (isLaunchLink) yield put(change("deepLink/persistInitialLink", { initialLinkStatus: "NONE" }));
    }
    yield report;
    return { type: actionRootName, status: "COMPLETED" };
  },
  // A link can open a room or a group to whoever reads it.
  options: { describeRequest: ({ install, isLaunchLink }) => ({ install, isLaunchLink }) },
});
