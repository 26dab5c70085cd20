import { alertErr } from "@/alerts/createAlert";
import { logAnything } from "@/logging/logAnything";
import { openUrl } from "@/platform/links";
import { staticTr, t } from "@/translation/tr";
import type { GameEvent } from "../protocol/messages";

/** Browsers read over blanks and control characters, too. */
const isScript = (url: string) =>
  // oxlint-disable-next-line no-control-regex
  /^javascript:/i.test(url.replace(/[\u0000-\u0020]/g, ""));

export const openExternalApp = async (event: Extract<GameEvent, { type: "OPEN_EXTERNAL_APP" }>) => {
  try {
    if (isScript(event.url)) throw new Error("A script is no address of another app");
    await openUrl(event.url);
  } catch (err) {
    if ((err as { code?: unknown }).code === "EUNSPECIFIED")
      alertErr(staticTr(t("It looks like this app is not installed on your device.")));
    else
      logAnything("UNKNOWN_EVENT", {
        action: "GAME/OPEN_EXTERNAL_APP",
        msg: "Opening external app failed",
        err,
        info: { event },
      });
  }
};
