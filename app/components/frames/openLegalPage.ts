import { getHost, httpAddress } from "@/config/stage";
import { logAnything } from "@/logging/logAnything";
import { openUrl } from "@/platform/links";

type LegalPage = "/terms" | "/privacy-policy" | "/privacy-policy#california-privacy-notice";

/** `action` names the log record that tells whether the page opened. */
export const openLegalPage = (page: LegalPage, action: string) => {
  openUrl(httpAddress(getHost("app"), page)).then(
    () => logAnything("INFO", { action, msg: "SUCCESS", info: {} }),
    (err: unknown) => logAnything("UNKNOWN_EVENT", { action, msg: "ERR", err, info: {} }),
  );
};
