/** The link that started the app. The device keeps it until it has been handled, even if the app is restarted. */
import { call, put, select } from "redux-saga/effects";
import { persistedStore } from "@/atoms/persistedStore";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { takeLeading } from "@/ducks/effects/takeLeading";
import { plainDuck } from "@/ducks/plainDuck";
import { getInitialUrl, getInstallReferrer } from "@/platform/links";
import { change, request } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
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

/** The link of an earlier start that has not been handled yet. */
const readUnfinished = ({ persistedAcrossUpdates }: State): LaunchLink | null => {
  const { initialLinkUrl, initialLinkInstall, initialLinkInstallReferrer } = persistedAcrossUpdates;
  if (!initialLinkUrl && !initialLinkInstall) return null;
  return { url: initialLinkUrl, install: initialLinkInstall, installReferrer: initialLinkInstallReferrer };
};

function* readLaunch(url: string | null): Saga<LaunchLink> {
  const wasStartedBefore: boolean = yield call(persistedStore.getItem, WAS_STARTED_BEFORE, false);
  if (wasStartedBefore) return { url, install: false, installReferrer: null };
  const installReferrer: string | null = yield call(getInstallReferrer);
  yield call(persistedStore.setItem, WAS_STARTED_BEFORE, true);
  // A full phone does not store the value, so each start looks like the first, unless the user is signed in.
  const isKept: boolean = yield call(persistedStore.getItem, WAS_STARTED_BEFORE, false);
  const { persistedAcrossUpdates }: State = yield select();
  const install = isKept || !persistedAcrossUpdates.userToken;
  return { url, install, installReferrer: install ? installReferrer : null };
}

/** Follows the link that started the app or led to its installation. Returns null if there was none. */
function* followStart(phonesUrl: string | null): Saga<LaunchLink | null> {
  const unfinished: LaunchLink | null = yield select(readUnfinished);
  const launch = unfinished ?? (yield* readLaunch(phonesUrl));
  const isOrdinary = !launch.url && !launch.install;
  yield put(
    change(
      "deepLink/persistInitialLink",
      isOrdinary
        ? { initialLinkStatus: "NONE" }
        : {
            initialLinkStatus: "SET",
            initialLinkUrl: launch.url,
            initialLinkInstallReferrer: launch.installReferrer,
            initialLinkInstall: launch.install,
          },
    ),
  );
  yield put(
    change("login/setAuthInitialLinkParams", {
      authInitialLinkParams: launch.install
        ? { url: launch.url, installReferrer: launch.installReferrer, install: true }
        : false,
    }),
  );
  if (isOrdinary) return null;
  yield put(request("deepLink/handleLinkOpen", { ...launch, isLaunchLink: true }));
  return launch;
}

export const getInitialLink = basicSagaAction({
  actionRootName: GET,
  *sagaFunction(): Saga<CompletedAction> {
    const url: string | null = yield call(getInitialUrl);
    const { initialLinkStatus }: State = yield select();
    // Only once: the router makes this request each time it is mounted.
    const launch = initialLinkStatus === "UNKNOWN" ? yield* followStart(url) : null;
    // A link of an earlier start went first, or Android has opened the app again while its scripts ran.
    if (url && url !== launch?.url)
      yield put(request("deepLink/handleLinkOpen", { url, installReferrer: null }));
    return { type: GET, status: "COMPLETED" };
  },
  options: { customSagaWatcher: takeLeading() },
});
