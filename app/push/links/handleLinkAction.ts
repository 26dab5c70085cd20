import { call, delay, put } from "redux-saga/effects";
import { createAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { waitFor } from "@/ducks/effects/waitFor";
import { addFriendMutation } from "@/flows/core/friends/addFriendMutation";
import { joinGroupMutation } from "@/flows/core/messaging/joinGroupMutation";
import { loggedInAndOnboardedAtom, waitForLoggedInAndOnboarded } from "@/flows/login/signedInAtoms";
import { request } from "@/requests/request";
import { QR_CODE_QUERY_PARAM_KEY, QR_CODE_QUERY_PARAM_VALUE } from "@/flows/core/friends/share/qrCode";
import { navigate } from "@/routes/navigationService";
import type { Saga } from "@/store/duck";
import { isAppReadySelector } from "@/store/isAppReadySelector";
import { staticTr, t } from "@/translation/tr";
import { safelyDecodeInt32, type LinkAction } from "./readLink";

/** The query parameter that names the target in older links. */
const olderNames: Record<string, string | undefined> = {
  FRIEND_INVITE: "tag",
  JOIN_INVITED_GROUP: "tag",
  ROOM_SHARE: "k",
  GAME_SHARE: "g",
};

/** After a sign-in the first screens have to open before the next one can. */
const SETTLING_MS = 500;

/** The link in a room's QR code has a parameter that tells so. */
const isLinkFromQRCode = (queryParams: LinkAction["queryParams"] = {}) =>
  queryParams[QR_CODE_QUERY_PARAM_KEY] === QR_CODE_QUERY_PARAM_VALUE;

function* openTarget(action: LinkAction, target: string): Saga {
  const { type, deprecated, queryParams } = action;
  if (type === "FRIEND_INVITE")
    addFriendMutation(deprecated ? { aboutUserTag: target } : { linkKey: target });
  if (type === "JOIN_INVITED_GROUP") joinGroupMutation(deprecated ? { tag: target } : { linkKey: target });

  if (type === "ROOM_SHARE") {
    yield delay(SETTLING_MS);
    const source = isLinkFromQRCode(queryParams) ? "PLAY_QR_LINK_OPEN" : "PLAY_LINK_OPEN";
    yield put(request("room/handleJoinRoom", { linkKey: target, source }));
  }
  if (type === "GAME_SHARE") {
    yield delay(SETTLING_MS);
    const gameId = deprecated ? safelyDecodeInt32(target) : action.gameId;
    if (!gameId) return;
    navigate("GAME_DETAILS", {
      userJourney: [{ view: null, action: { type: "openLink", linkType: type } }],
      gameId,
      ...(action.isGamePlaytestAccessLink && { shouldRequestPlaytestAccess: { linkKey: action.key } }),
    });
  }
}

/** Targets that wait until the user has signed in and finished the onboarding, each only once. */
const waiting = new Set<string>();

/** Follows the link, as soon as the user has signed in and finished the onboarding. */
export function* handleLinkAction(action: LinkAction): Saga {
  yield call(waitFor, isAppReadySelector);
  const olderName = olderNames[action.type];
  const target = olderName && (action.deprecated ? action.queryParams?.[olderName] : action.key);
  if (!target) return;

  if (action.type === "FRIEND_INVITE" && !store.get(loggedInAndOnboardedAtom))
    createAlert({
      body: staticTr(t("Your friend will be added once you have logged in!")),
      mode: "SUCCESS",
    });

  const name = [action.type, target, action.gameId, action.isGamePlaytestAccessLink].join(" ");
  if (waiting.has(name)) return;
  waiting.add(name);
  try {
    yield call(waitForLoggedInAndOnboarded);
  } finally {
    waiting.delete(name);
  }
  yield* openTarget(action, target);
}
