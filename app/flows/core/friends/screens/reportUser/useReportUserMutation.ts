import { useMutation } from "@apollo/client/react";
import { useState } from "react";
import { alertErr, createAlert } from "@/alerts/createAlert";
import { updateFriendsAndGroupsQuery } from "@/flows/core/messaging/updateFriendsAndGroupsQuery";
import { ReportUserDocument } from "@/graphql/documents.generated";
import type { UserUserFeedbackType } from "@/referenceData/enums.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { sendOnce } from "@/graphql/sendOnce";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";
import { logReporting } from "./logReporting";

type Report = {
  aboutUserId: number;
  feedbackType: UserUserFeedbackType;
  reportReasonId: number;
  /** Where the two met. */
  groupId?: number;
  roomId?: number;
};

/** The id is missing when the report arrived but its answer was lost. */
type Options = { onSuccess?: (reportId?: number) => void };

const DUPLICATE = "USER_REPORT_USER_DUPLICATE_REPORT";

/** The server blocks a reported user. Their comments and friendship disappear here, too. */
const forgetUser = (id: number) => {
  void getClient().refetchQueries({
    include: "active",
    onQueryUpdated: ({ queryName }) => queryName === "OrderedGameComments",
  });
  updateFriendsAndGroupsQuery({ removeFriend: { id } });
};

export const useReportUserMutation = () => {
  const [mutate] = useMutation(ReportUserDocument);
  const [loading, setIsSending] = useState(false);

  const send = async ({ aboutUserId, feedbackType, reportReasonId, groupId, roomId }: Report) => {
    const reportReason = getState().entities.reportReasons.get(reportReasonId)?.type ?? "OTHER";
    const variables = { aboutUserId, type: feedbackType, reportReason, roomId, groupId };
    const { data } = await mutate({ variables });
    const id = data?.currentUserReportUser?.userUserFeedback?.id;
    return { isFiled: id !== undefined, id };
  };

  const file = async (report: Report) => {
    setIsSending(true);
    try {
      return (await sendOnce(() => send(report), DUPLICATE)) ?? { isFiled: true, id: undefined };
    } finally {
      setIsSending(false);
    }
  };

  const reportUser = async (report: Report, { onSuccess }: Options = {}) => {
    const failure = staticTr(t("Error saving feedback. Please try again!"));
    let outcome: Awaited<ReturnType<typeof file>>;
    try {
      outcome = await file(report);
    } catch (err) {
      return errHandler(err, {
        [DUPLICATE]: {
          alert: staticTr(t("Error. You already reported this user.")),
          // An earlier report did arrive, though its answer was lost: the list still has to learn of it.
          handler: () => useFriendsAndGroupsQuery.refetch({}),
        },
        default: { alert: failure },
      });
    }
    if (!outcome.isFiled) return alertErr(failure);

    forgetUser(report.aboutUserId);
    logReporting("REASONING_SCREEN_ON_SUCCESS");
    createAlert({ body: staticTr(t("Report submitted successfully.")), mode: "SUCCESS" });
    onSuccess?.(outcome.id);
  };

  return { reportUser, loading };
};
