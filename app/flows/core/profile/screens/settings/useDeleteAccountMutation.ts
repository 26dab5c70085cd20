import { useMutation } from "@apollo/client/react";
import { alertErr } from "@/alerts/createAlert";
import { fromFeatures } from "@/api/fromFeatures";
import { holdSignOutDuring } from "@/api/handleUnauthorizedErr";
import { DeleteAccountDocument } from "@/graphql/documents.generated";
import { isSessionOver } from "@/graphql/failures";
import { logAnything } from "@/logging/logAnything";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";

/** The sign-out removes all alerts, so this one has to come after it. */
const ALERT_DELAY_MS = 200;

export const useDeleteAccountMutation = () => {
  const [mutate, { loading, data }] = useMutation(DeleteAccountDocument);
  // `data`: the screen stays for a moment after the account was deleted.
  const isUnderWay = loading || Boolean(data);

  const deleteAccount = async () => {
    if (isUnderWay) return;
    const info = { userId: getState().appUser.id };
    const action = "DELETE_ACCOUNT";
    logAnything("INFO", { action, msg: "CONFIRM_DELETE_ACCOUNT", info });
    try {
      await holdSignOutDuring(async () => {
        await mutate();
        fromFeatures.sendOnAccountDeleted();
      });
    } catch (err) {
      logAnything("UNEXPECTED_EVENT", { action, msg: "CONFIRM_DELETE_ACCOUNT_FAILED", err, info });
      if (!isSessionOver(err)) alertErr(staticTr(t("Removing account failed. Please try again.")));
      return;
    }
    setTimeout(() => alertErr(staticTr(t("This account has been deleted"))), ALERT_DELAY_MS);
  };

  return { deleteAccount, loading: isUnderWay };
};
