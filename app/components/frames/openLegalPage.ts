import { getHost, httpAddress } from "@/config/stage";
import { logAnything } from "@/logging/logAnything";
import { openUrl } from "@/platform/links";

type LegalPage = "/terms" | "/privacy-policy" | "/privacy-policy#california-privacy-notice";

/** The makers' records tell under `action` whether it opened. */
export const openLegalPage = (page: LegalPage, action: string) => {
  openUrl(httpAddress(getHost("app"), page)).then(
    () => logAnything("INFO", { action, msg: "SUCCESS", info: {} }),
    (err: unknown) => logAnything("UNKNOWN_EVENT", { action, msg: "ERR", err, info: {} }),
  );
};
