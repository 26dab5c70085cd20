/*
 * Defines the action that sends group invites and the alerts that follow. The payload passes on
 * the user ids and the text, the response is reduced to a completed status, and errors are matched
 * by their code.
 */
import { alertErr, createAlert } from "@/alerts/createAlert";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { SendGroupInvitesDocument } from "@/graphql/documents.generated";
import { msg, staticTr, t } from "@/translation/tr";

const actionRootName = "groups/sendGroupInvites";
const PREFIX = "USER_SEND_GROUP_INVITES";

export const sendGroupInvites = gqlSagaAction({
  actionRootName,
  gqlQuery: SendGroupInvitesDocument,
  constructApiPayload: ({ aboutUserIds, text }) => ({ aboutUserIds, text }),
  normalizeResponse: () => ({ type: actionRootName, status: "COMPLETED" }),
  options: {
    errorAlert: msg("Unable to send group invites. Please retry!"),
    onSuccess: () => createAlert({ body: staticTr(t("Invites sent successfully 🎉")), mode: "SUCCESS" }),
    customErrorCallback: {
      [`${PREFIX}_NO_GROUP_LINK`]: () => alertErr(staticTr(t("Please make sure to include group link!"))),
      // For this code the callback deliberately shows no alert of its own.
      [`${PREFIX}_NONE_SENT`]: () => undefined,
    },
  },
});
