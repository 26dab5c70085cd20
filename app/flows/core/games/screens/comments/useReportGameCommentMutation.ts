/*
 * Sends a report about a comment, thanks the user and then loads the ordered comments again. If
 * the report fails, an alert tells why and the later steps are left out.
 */
import { useCallback } from "react";
import { createAlert } from "@/alerts/createAlert";
import { ReportGameCommentDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { operations } from "@/graphql/operationNames.generated";
import type { UserUserFeedbackReportReason } from "@/referenceData/enums.generated";
import { staticTr, t } from "@/translation/tr";

const report = async (commentId: number, reason: UserUserFeedbackReportReason) => {
  const client = getClient();
  try {
    await client.mutate({ mutation: ReportGameCommentDocument, variables: { commentId, reason } });
  } catch (err) {
    const known = staticTr(t("You have already reported this comment"));
    const failure = staticTr(t("Error saving feedback. Please try again!"));
    // Returning here keeps the thanks and the refetch for reports that went through. A repeated
    // report gets its own message.
    return errHandler(err, {
      USER_REPORT_GAME_COMMENT_DUPLICATE_REPORT: { alert: [known, "ERR"] },
      default: { alert: [failure, "ERR"] },
    });
  }
  createAlert({ body: staticTr(t("Thanks for reporting the comment!")), mode: "SUCCESS" });
  // The report is already saved at this point, so a failed refetch is ignored and raises no second
  // alert.
  await client.refetchQueries({ include: [operations.Query.OrderedGameComments] }).catch(() => undefined);
};

export const useReportGameCommentMutation = () => {
  const reportGameComment = useCallback((commentId: number, reason: UserUserFeedbackReportReason) => {
    // Callers don't wait for the result: `report` tells the user about a failed mutation itself.
    void report(commentId, reason);
  }, []);
  return { reportGameComment };
};
