/** Loads the user's data at the start and after each sign-in. The app is ready once this has ended, well or not. */
import { all, call, delay, put, select, spawn, take } from "redux-saga/effects";
import { change, request, type RequestAction } from "@/requests/request";
import { rememberUser } from "@/api/userLeft";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import type { CompletedAction, Saga } from "@/store/duck";
import { putAwait } from "@/ducks/effects/putAwait";
import { takeLeading } from "@/ducks/effects/takeLeading";
import { sendOnSetCurrentUser } from "@/flows/login/localUsers/localUserService";
import { navigate } from "@/routes/navigationService";
import {
  AvatarItemsDocument,
  CurrentUserDocument,
  GemsAndPurchasesDocument,
  QuestsDocument,
} from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { fetchServerTimeOffset } from "@/graphql/queries/serverTimeOffset";
import { logAnything } from "@/logging/logAnything";
import { getAppState } from "@/platform/appState";
import { PackageInfo } from "@/platform/packageInfo";
import { platform } from "@/platform/platform";
import { PlioUtils } from "@/platform/plioUtils";
import { setIsStateRehydrated } from "./store/coreDucks";
import type { State } from "@/store/initialState";
import { getAppSessionIds } from "@/platform/appSessionIds";
import { ANDROID_SYSTEM_WEB_VIEW_PACKAGE_ID } from "@/platform/webViewVersion";

const actionRootName = "appLoading/initializeApp";
const FETCH_DETAILS = "FETCH_APPS_AND_USER_DETAILS";

/** The screens read the answers from the cache. After a failure they go on with the data that they have. */
const refreshData = () => {
  for (const query of [AvatarItemsDocument, GemsAndPurchasesDocument, QuestsDocument, CurrentUserDocument])
    getClient()
      .query<unknown>({ query, fetchPolicy: "network-only" })
      .catch(() => undefined);
  fetchServerTimeOffset();
};

/** After a start without a connection: loads everything again once the server has answered for the first time. */
function* refreshOnceServerAnswers(): Saga {
  const hasUserLeft = rememberUser();
  yield take(
    ({ type, status }: Partial<CompletedAction>) =>
      hasUserLeft() || (type === FETCH_DETAILS && status === "COMPLETED"),
  );
  if (hasUserLeft()) return;
  refreshData();
  // Repeats the failed queries of the open screens.
  getClient()
    .refetchQueries({ include: "active" })
    .catch(() => undefined);
  rememberAccount(yield select());
}

/** Returns a failure instead of throwing it, so that the other requests go on. */
function* settle(action: RequestAction): Saga<{ err: unknown } | undefined> {
  try {
    yield putAwait(action);
  } catch (err) {
    return { err };
  }
}

const rememberAccount = ({ appUser: { id, email, displayName } }: State) => {
  if (!id || !displayName) return;
  const { currentUser } = getClient().readQuery({ query: CurrentUserDocument }) ?? {};
  sendOnSetCurrentUser({
    userId: id,
    ...(email && { email }),
    displayName,
    avatar: currentUser?.userProfileEditable?.avatar,
  });
};

let wasPhoneDeprecationShown = false;

function* tellOfPhoneDeprecation({ appUser }: State, isDelayed?: boolean): Saga {
  if (appUser.email || !appUser.phoneNumber || wasPhoneDeprecationShown) return;
  if (isDelayed) yield delay(2500);
  wasPhoneDeprecationShown = true;
  navigate("DEPRECATE_PHONE_AUTH_POP_UP");
}

function* loadForUser(delayDeprecationPopup?: boolean): Saga {
  refreshData();
  const failures: ({ err: unknown } | undefined)[] = yield all([
    call(settle, request(FETCH_DETAILS)),
    call(settle, request("device/checkNotificationPermission")),
    call(settle, request("device/checkMicPermission")),
  ]);
  const state: State = yield select();
  rememberAccount(state);
  if (failures[0]) yield spawn(refreshOnceServerAnswers);
  const failure = failures.find(Boolean);
  if (failure) throw failure.err;
  yield call(tellOfPhoneDeprecation, state, delayDeprecationPopup);
}

const logWebView = async () => {
  const versionName = await PackageInfo.getPackageVersionName(ANDROID_SYSTEM_WEB_VIEW_PACKAGE_ID);
  logAnything("INFO", { action: "GAME_WEB_VIEW", msg: "ANDROID_SYSTEM_WEBVIEW", info: { versionName } });
};

const logStart = async () => {
  const isNativeColdBoot = await PlioUtils.upsertIsNativeColdBoot();
  const { nativeSessionId, scriptSessionId } = getAppSessionIds();
  const info = { nativeSessionId, jsSessionId: scriptSessionId, isNativeColdBoot, appState: getAppState() };
  logAnything("INFO", { action: actionRootName, msg: "Initialized app", info });
};

export const initializeApp = basicSagaAction({
  actionRootName,
  *sagaFunction({ delayDeprecationPopup }): Saga<CompletedAction> {
    yield put(change("appUser/checkUserToken"));
    const { appUser }: State = yield select();
    const isAndroid = platform.OS === "android";
    try {
      if (appUser.loginStatus === "LOGGED_IN") yield call(loadForUser, delayDeprecationPopup);
    } finally {
      // After the load, because it blocks the phone's other answers while it counts the app's files.
      if (isAndroid) yield put(request("device/logDiskUsage"));
    }

    if (isAndroid) void logWebView().catch(() => undefined);
    void logStart().catch(() => undefined);
    return { type: actionRootName, status: "COMPLETED" };
  },
  reducer: {
    STARTED: ({ appLoading }) => {
      appLoading.status = "LOADING";
    },
    COMPLETED: ({ appLoading }) => {
      appLoading.status = "READY";
    },
    ERROR: ({ appLoading }) => {
      appLoading.status = "READY";
    },
  },
  options: { customSagaWatcher: takeLeading() },
});

export const appLoadingDucks = [initializeApp, setIsStateRehydrated];
