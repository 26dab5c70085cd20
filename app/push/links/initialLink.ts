/** The link that started the app. It is kept on the device until it has been dealt with, also across a restart. */
import { call, put, select, take } from "redux-saga/effects";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { plainDuck } from "@/ducks/plainDuck";
import { isRequestOf } from "@/ducks/runRequest";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { getInitialUrl, getInstallReferrer } from "@/platform/links";
import { change, request } from "@/requests/request";
import type { CompletedAction, Saga, SagaWatcher } from "@/store/duck";
import type { State } from "@/store/initialState";

const GET = "deepLink/getInitialLink";
const WAS_STARTED_BEFORE = "firstCoreRouterMountCompleted";

type LaunchLink = { url: string | null; install: boolean; installReferrer: string | null };

export const persistInitialLink = plainDuck({
  actionRootName: "deepLink/persistInitialLink",
  reducer: (state, link) => {
    const isSet = link.initialLinkStatus === "SET";
    state.initialLinkStatus = link.initialLinkStatus;
    Object.assign(state.persistedAcrossUpdates, {
      initialLinkUrl: isSet ? link.initialLinkUrl : null,
      initialLinkInstallReferrer: isSet ? link.initialLinkInstallReferrer : null,
      initialLinkInstall: isSet && link.initialLinkInstall,
    });
  },
});

/** What an earlier start could not finish. */
const readUnfinished = ({ persistedAcrossUpdates }: State): LaunchLink | null => {
  const { initialLinkUrl, initialLinkInstall, initialLinkInstallReferrer } = persistedAcrossUpdates;
  if (!initialLinkUrl && !initialLinkInstall) return null;
  return { url: initialLinkUrl, install: initialLinkInstall, installReferrer: initialLinkInstallReferrer };
};

function* readLaunch(url: string | null): Saga<LaunchLink> {
  const wasStartedBefore: string | null = yield call(keyValueStorage.getItem, WAS_STARTED_BEFORE);
  if (wasStartedBefore) return { url, install: false, installReferrer: null };
  const installReferrer: string | null = yield call(getInstallReferrer);
  yield call(keyValueStorage.setItem, WAS_STARTED_BEFORE, "true");
  return { url, install: true, installReferrer };
}

/** Null after an ordinary start. */
function* resolveInitialLink(phonesUrl: string | null): Saga<LaunchLink | null> {
  const unfinished: LaunchLink | null = yield select(readUnfinished);
  const launch = unfinished ?? (yield* readLaunch(phonesUrl));
  if (!launch.url && !launch.install) {
    yield put(change("deepLink/persistInitialLink", { initialLinkStatus: "NONE" }));
    return null;
  }
  yield put(
    change("deepLink/persistInitialLink", {
      initialLinkStatus: "SET",
      initialLinkUrl: launch.url,
      initialLinkInstallReferrer: launch.installReferrer,
      initialLinkInstall: launch.install,
    }),
  );
  return launch;
}

/** The router asks each time it is drawn anew; the phone names the same link each time. */
const takeFirst: SagaWatcher = function* (actionType, run) {
  yield call(run, yield take(isRequestOf(actionType)));
};

export const getInitialLink = basicSagaAction({
  actionRootName: GET,
  *sagaFunction(): Saga<CompletedAction> {
    const url: string | null = yield call(getInitialUrl);
    const launch = yield* resolveInitialLink(url);
    yield put(
      change("login/setAuthInitialLinkParams", {
        authInitialLinkParams: launch?.install
          ? { url: launch.url, installReferrer: launch.installReferrer, install: true }
          : false,
      }),
    );
    if (launch) yield put(request("deepLink/handleLinkOpen", { ...launch, isLaunchLink: true }));
    // An earlier start has left its link, and this one was started by another.
    if (url && url !== launch?.url)
      yield put(request("deepLink/handleLinkOpen", { url, installReferrer: null }));
    return { type: GET, status: "COMPLETED" };
  },
  options: { customSagaWatcher: takeFirst },
});
