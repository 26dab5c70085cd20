import { dispatch, request } from "@/requests/request";
import { alertErr } from "@/alerts/createAlert";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";
import { fromFeatures } from "./fromFeatures";
import { errorParser } from "./errorParser";
import { UserLeft } from "./userLeft";

/** The body of every HTTP error answer; `err` and `msg` carry the same marked text. */
export type ServerErrorBody = { err?: { code?: number; err?: string; msg?: string } };

type Unauthorized = { result?: unknown };

/** The HTTP 401 answers that came while an account is being deleted; null at all other times. */
let heldBack: Unauthorized[] | null = null;

/**
 * Deletes the account. Once it is gone, the server answers everything else with HTTP 401, perhaps before it answers
 * the deletion. Such answers wait: if the deletion succeeds, they mean nothing; if it fails, the first one signs the
 * user out.
 */
export const holdSignOutDuring = async (deletion: () => Promise<void>) => {
  const refusals: Unauthorized[] = [];
  heldBack = refusals;
  const failure = await deletion().then(
    () => null,
    (err: unknown) => ({ err }),
  );
  heldBack = null;
  if (!failure) return;
  if (!refusals[0]) throw failure.err;
  handleUnauthorizedErr(refusals[0]);
  throw new UserLeft();
};

/**
 * For an HTTP 401: another device has taken over, or the token is not valid any more. Does nothing while a sign-out
 * is under way already.
 */
export const handleUnauthorizedErr = (err: Unauthorized) => {
  if (heldBack) return void heldBack.push(err);
  const { appUser, login } = getState();
  if (appUser.loginStatus === "LOGGED_OUT" || login.isClientLoggingOut) return;

  const { codes } = errorParser((err.result as ServerErrorBody | undefined)?.err?.err);
  if (codes.has("AUTHENTICATE_NO_ACTIVE_DEVICES")) {
    dispatch(request("appUser/clientLogout"));
  } else if (codes.has("AUTHENTICATE_NOT_ACTIVE_DEVICE")) {
    dispatch(request("appUser/deactivateDevice"));
    fromFeatures.sendOnDeviceDeactivated();
  } else {
    dispatch(request("appUser/clientLogout"));
    alertErr(staticTr(t("You're not logged in!")));
  }
};
