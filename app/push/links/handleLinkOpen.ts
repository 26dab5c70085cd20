import { call, put } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { change } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import { handleLinkAction } from "./handleLinkAction";
import { openLink } from "./openLink";
import { readLink, type LinkAction } from "./readLink";

const actionRootName = "deepLink/handleLinkOpen";

/** Runs several links at the same time, because they may all wait for the sign-in. */
export const handleLinkOpen = basicSagaAction({
  actionRootName,
  *sagaFunction({ url, install, installReferrer, isLaunchLink }): Saga<CompletedAction> {
    const report = openLink({ url, install, installReferrer });
    try {
      // The server reads only the links that the app cannot read itself.
      const action: LinkAction | null = (url && readLink(url)) || (yield report);
      if (action) yield call(handleLinkAction, action);
    } finally {
      if (isLaunchLink) yield put(change("deepLink/persistInitialLink", { initialLinkStatus: "NONE" }));
    }
    yield report;
    return { type: actionRootName, status: "COMPLETED" };
  },
  // Without the link, because anybody who reads the log could enter a room or a group with it.
  options: { describeRequest: ({ install, isLaunchLink }) => ({ install, isLaunchLink }) },
});
