import { alertErr } from "@/alerts/createAlert";
import { getHost, httpAddress } from "@/config/stage";
import { logAnything } from "@/logging/logAnything";
import { buildConfig } from "@/platform/buildConfig";
import { openUrl, ownSchemes } from "@/platform/links";
import { staticTr, t } from "@/translation/tr";
import type { GameEvent } from "../protocol/messages";

/** Games must not open links to this app, which could make friends or enter rooms in the user's name. */
const isOwnLink = ({ protocol, host }: URL) =>
  ownSchemes.includes(protocol.slice(0, -1)) ||
  host === new URL(httpAddress(getHost("app"))).host ||
  Boolean(buildConfig.roomShareHosts?.includes(host));

export const openExternalApp = async (event: Extract<GameEvent, { type: "OPEN_EXTERNAL_APP" }>) => {
  try {
    const address = new URL(event.url);
    if (address.protocol === "javascript:" || isOwnLink(address))
      throw new Error("This is no address of another app");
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
