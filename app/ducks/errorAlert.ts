import { alertErr } from "@/alerts/createAlert";
import { dynamicTr, skipTr, staticTr } from "@/translation/tr";

/** What the user reads: the server's own message, else the duck's text in today's language. */
export const getErrorText = (errorAlert?: string, serverMsg?: string): string | undefined =>
  serverMsg ? skipTr(serverMsg) : errorAlert && staticTr(dynamicTr(errorAlert));

export const raiseErrorAlert = (errorAlert?: string, serverMsg?: string) => {
  const body = getErrorText(errorAlert, serverMsg);
  if (body) alertErr(body);
};
