import { dispatch, request } from "@/requests/request";
import { alertErr } from "@/alerts/createAlert";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";
import { fromFeatures } from "./fromFeatures";
import { errorParser } from "./errorParser";

/** The body of every HTTP error answer; `err` and `msg` carry the same marked text. */
export type ServerErrorBody = { err?: { code?: number; err?: string; msg?: string } };

/**
 * HTTP 401: this device has lost its place, or its token. One sign-out answers for all requests that fail
 * while it runs.
 */
export const handleUnauthorizedErr = ({ result }: { result?: unknown }) => {
  const { appUser, login } = getState();
  if (appUser.loginStatus === "LOGGED_OUT" || login.isClientLoggingOut) return;

  const { codes } = errorParser((result as ServerErrorBody | undefined)?.err?.err);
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
