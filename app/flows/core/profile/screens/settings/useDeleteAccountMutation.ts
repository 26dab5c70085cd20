import { useMutation } from "@apollo/client/react";
import { useState } from "react";
import { alertErr } from "@/alerts/createAlert";
import { errorParser } from "@/api/errorParser";
import { fromFeatures } from "@/api/fromFeatures";
import { holdSignOutDuring } from "@/api/handleUnauthorizedErr";
import { CurrentUserDocument, DeleteAccountDocument } from "@/graphql/documents.generated";
import { getServerText, isSessionOver } from "@/graphql/failures";
import { getClient } from "@/graphql/liveClient";
import { logAnything } from "@/logging/logAnything";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";

/** The sign-out removes all alerts, so this one has to come after it. */
const ALERT_DELAY_MS = 200;

/** The server no longer knows the token of a deleted account. */
const findAnswer = async () => {
  try {
    await getClient().query({ query: CurrentUserDocument, fetchPolicy: "no-cache" });
    return false;
  } catch (err) {
    if (!errorParser(getServerText(err)).codes.has("AUTHENTICATE_TOKEN_INVALID")) throw err;
    return true;
  }
};

export const useDeleteAccountMutation = () => {
  const [mutate] = useMutation(DeleteAccountDocument);
  // Stays true after the deletion, because the page is still open for a moment.
  const [isUnderWay, setIsUnderWay] = useState(false);

  const deleteAccount = async () => {
    if (isUnderWay) return;
    setIsUnderWay(true);
    const info = { userId: getState().appUser.id };
    const action = "DELETE_ACCOUNT";
    logAnything("INFO", { action, msg: "CONFIRM_DELETE_ACCOUNT", info });
    try {
      await holdSignOutDuring(async () => {
        await mutate({ context: { findAnswer } });
        fromFeatures.sendOnAccountDeleted();
      });
    } catch (err) {
      setIsUnderWay(false);
      logAnything("UNEXPECTED_EVENT", { action, msg: "CONFIRM_DELETE_ACCOUNT_FAILED", err, info });
      if (!isSessionOver(err)) alertErr(staticTr(t("Removing account failed. Please try again.")));
      return;
    }
    setTimeout(() => alertErr(staticTr(t("This account has been deleted"))), ALERT_DELAY_MS);
  };

  return { deleteAccount, loading: isUnderWay };
};
