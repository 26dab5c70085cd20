/** What the user hears while an e-mailed code is on its way, before the sign-in and after it. */
import { createAlert } from "@/alerts/createAlert";
import { noTr, staticTr, t } from "@/translation/tr";

export const showRequestCodeSucceeded = () =>
  createAlert({ mode: "SUCCESS", body: staticTr(t("A code was sent to your email!")) });

export const showSubmitCodeFailed = () =>
  createAlert({ mode: "ERR", body: staticTr(t("This isn’t a valid code. Try again?")) });

export const showEmailAlreadyLinked = () =>
  createAlert({ mode: "ERR", body: staticTr(t("Your account already has an email linked.")) });

export const showEmailInUse = () =>
  createAlert({
    mode: "ERR",
    body: staticTr(
      t("This email is already linked to another {0} account. Enter a different email.", { 0: noTr.PLIO }),
    ),
  });

export const showUnknownError = () =>
  createAlert({ mode: "ERR", body: staticTr(t("An unknown error was encountered.")) });
