/** Carries out each push once, however often and on whichever way it arrives. */
import { call, put, select } from "redux-saga/effects";
import { WENDLE_CONFIG } from "@/config/stage";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { takeOncePerKey } from "@/ducks/effects/takeOncePerKey";
import { plainDuck } from "@/ducks/plainDuck";
import { logAnythingAction } from "@/logging/logAnything";
import { getAppState } from "@/platform/appState";
import { getDeviceFacts } from "@/platform/deviceFacts";
import type { DeviceFacts } from "@/platform/deviceFacts.types";
import type { PushData, PushRequests } from "@/requests/pushRequests";
import { change, type RequestAction } from "@/requests/request";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { getSkipAlert } from "./getSkipAlert";
import { describePushActions, getPushActions } from "./pushActions";
import { reportKnownPush, reportPushEnd, reportPushStart } from "./pushEnds";
import { pushHandlers } from "./pushHandlers";
import type { PushAction } from "./pushPayloads";

/**
 * Shared by the duck's action name, its COMPLETED action, the log entries and the type of the
 * request.
 */
const HANDLE = "HANDLE_PUSH_NOTIFICATION";
type Push = PushRequests[typeof HANDLE];

/**
 * The newest id comes first and the list is cut at this length. With 500 ids stored, a new push
 * drops the last one, and a push whose id has dropped out would run again if it came back.
 */
const REMEMBERED_IDS = 500;

/** Keeps a push that arrives after a sign-out from being shown to the next user. */
const isAnybodyThere = ({ appUser, login }: State) =>
  appUser.loginStatus === "LOGGED_IN" && !login.isClientLoggingOut;

/** In the app a push is an alert, outside it a notification. */
function* isWanted(name: string, actions: PushAction[]): Saga<boolean> {
  // The state inactive counts as outside, so such a push becomes a notification and not an alert.
  const isActive = getAppState() === "active";
  if (name === "PUSH_CREATE_LOCAL_NOTIFICATION") return !isActive;
  if (name !== "PUSH_CREATE_ALERT") return true;
  // Alerts alone need the state. The whole list of actions is passed on, because a message in the
  // same push decides whether its alert is left out.
  const state: State = yield select();
  return isActive && isAnybodyThere(state) && !getSkipAlert(state, actions);
}

function* runPushAction(
  { pushActionName: name, payload }: PushAction,
  actions: PushAction[],
  push: PushData,
  isUIRendered: boolean,
): Saga {
  const handler = pushHandlers.get(name);
  // Unknown names are skipped silently. Without a rendered UI, just the handlers marked runsUnseen
  // go ahead.
  if (!handler || !(isUIRendered || handler.runsUnseen)) return;
  try {
    // Stands inside the try because getSkipAlert reads the payloads of messages, and a malformed
    // one may throw.
    if (!(yield* isWanted(name, actions))) return;
    // The avatar of the push replaces one in the payload, even when the push has none.
    yield call(handler.handle, { ...payload, avatarUrl: push.avatarUrl }, push);
  } catch (err) {
    // Names the action without its payload, which may hold a message's text. The error ends here,
    // so the next action still runs.
    const msg = `Error running push action: ${name}`;
    yield put(logAnythingAction("UNEXPECTED_EVENT", { action: HANDLE, msg, err }));
  }
}

function* reportLowerPriority({ channel, appState }: Push, actions: PushAction[]): Saga {
  const { apiLevel }: DeviceFacts = yield call(getDeviceFacts);
  yield put(
    logAnythingAction("UNEXPECTED_EVENT", {
      action: "backgroundPushNotification.handleMsg",
      msg: "FCM background push notification priority changed",
      info: {
        data: { plio: describePushActions(actions) },
        platform_version: apiLevel,
        channel,
        appState,
      },
    }),
  );
}

function* carryOut(push: Push): Saga {
  const { notification, channel, appState, priorityDowngraded } = push;
  // Read once, so the actions of one push go by the same isUIRendered, even if the UI appears
  // while an earlier one is running.
  const { device, appUser }: State = yield select();
  // An app that was started for the push has not checked yet whether a user is signed in.
  if (appUser.loginStatus === "LOGGED_OUT") yield put(change("appUser/checkUserToken"));
  if (WENDLE_CONFIG.APP_STAGE !== "LIVE") {
    const info = { notification, channel, appState, priorityDowngraded };
    const msg = "Push notification received";
    yield put(logAnythingAction("INFO", { action: HANDLE, msg, info, err: false }));
  }
  // If the actions cannot be read, this throws before any of them has run, and the push ends as an
  // error.
  const actions = getPushActions(notification);
  // One after the other: an action that waits, such as a call that has yet to ring, holds back the
  // following ones and the end of the push.
  for (const action of actions) yield* runPushAction(action, actions, notification, device.isUIRendered);
  // Comes last, because reading the phone's facts may take long or fail.
  if (priorityDowngraded) yield* reportLowerPriority(push, actions);
}

/**
 * The id is saved before the saga starts, so a push that fails halfway is not repeated when it
 * arrives again.
 */
export const handlePushNotification = basicSagaAction({
  actionRootName: HANDLE,
  *sagaFunction(push): Saga<CompletedAction> {
    const { pushId } = push.notification;
    reportPushStart(pushId);
    try {
      yield* carryOut(push);
    } finally {
      // Runs after a failure too. Otherwise the background handler, which awaits this end, would
      // keep waiting.
      reportPushEnd(pushId);
    }
    return { type: HANDLE, status: "COMPLETED" };
  },
  options: {
    customSagaWatcher: takeOncePerKey(
      ({ notification }: RequestAction<typeof HANDLE>) => notification?.pushId,
      ({ persistedAcrossUpdates }) => persistedAcrossUpdates.processedPushNotificationIds ?? [],
      (pushId, seen) =>
        change("push/saveProcessedNotificationIds", {
          notificationIds: [pushId, ...seen].slice(0, REMEMBERED_IDS),
        }),
      reportKnownPush,
    ),
  },
});

/**
 * Replaces the whole list. The new id has been put in front and the list cut before the request is
 * made.
 */
export const saveProcessedNotificationIds = plainDuck({
  actionRootName: "push/saveProcessedNotificationIds",
  reducer: ({ persistedAcrossUpdates }, { notificationIds }) => {
    persistedAcrossUpdates.processedPushNotificationIds = notificationIds;
  },
});
