import { alertErr } from "@/alerts/createAlert";
import { dynamicTr, skipTr, staticTr } from "@/translation/tr";

/** The text of the alert: the server's own message, or else the duck's text, translated. */
export const getErrorText = (errorAlert?: string, serverMsg?: string): string | undefined =>
  serverMsg ? skipTr(serverMsg) : errorAlert && staticTr(dynamicTr(errorAlert));

export const raiseErrorAlert = (errorAlert?: string, serverMsg?: string) => {
  const body = getErrorText(errorAlert, serverMsg);
  if (body) alertErr(body);
};
