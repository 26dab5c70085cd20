/** Alerts about e-mailed codes, both for the sign-in and for adding an address to an account. */
import type { AlertMode } from "@/alerts/alertsAtom";
import { createAlert, settleAlerts } from "@/alerts/createAlert";
import { noTr, staticTr, t } from "@/translation/tr";

const tell = (mode: AlertMode, body: string) => createAlert({ mode, body, matter: "emailCode" });

export const settleCodeAlerts = () => settleAlerts("emailCode");

export const showRequestCodeSucceeded = () => tell("SUCCESS", staticTr(t("A code was sent to your email!")));

export const showSubmitCodeFailed = () => tell("ERR", staticTr(t("This isn’t a valid code. Try again?")));

/** After a few wrong codes, the server no longer accepts the right one either. */
export const showCodeVoided = () => tell("ERR", staticTr(t("This code no longer works. Get a new one!")));

export const showEmailAlreadyLinked = () =>
  tell("ERR", staticTr(t("Your account already has an email linked.")));

export const showEmailInUse = () =>
  tell(
    "ERR",
    staticTr(
      t("This email is already linked to another {0} account. Enter a different email.", { 0: noTr.PLIO }),
    ),
  );

export const showUnknownError = () => tell("ERR", staticTr(t("An unknown error was encountered.")));
