/*
 * Files a report about a user and, once the server has confirmed it with an id, brings the app in
 * line with it: comments on screen are fetched again, the friend leaves the cached list and a
 * success alert appears. Errors and answers without an id both end in an alert, and leave the
 * friend list as it was or have it fetched anew.
 */
import { useMutation } from "@apollo/client/react";
import { alertErr, createAlert } from "@/alerts/createAlert";
import { updateFriendsAndGroupsQuery } from "@/flows/core/messaging/updateFriendsAndGroupsQuery";
import { ReportUserDocument } from "@/graphql/documents.generated";
import type { UserUserFeedbackType } from "@/referenceData/enums.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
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

type Options = { onSuccess?: (reportId: number) => void };

/** The server blocks a reported user. Their comments and friendship disappear here, too. */
const forgetUser = (id: number) => {
  void getClient().refetchQueries({
    include: "active",
    // The active queries are offered here one by one: true fetches a query again, false leaves it
    // alone.
    onQueryUpdated: ({ queryName }) => queryName === "OrderedGameComments",
  });
  updateFriendsAndGroupsQuery({ removeFriend: { id } });
};

export const useReportUserMutation = () => {
  const [mutate, { loading }] = useMutation(ReportUserDocument);

  const send = async ({ aboutUserId, feedbackType, reportReasonId, groupId, roomId }: Report) => {
    // An id that is not in the store is sent as OTHER, so that a missing reason does not stop the
    // report.
    const reportReason = getState().entities.reportReasons.get(reportReasonId)?.type ?? "OTHER";
    const variables = { aboutUserId, type: feedbackType, reportReason, roomId, groupId };
    const { data } = await mutate({ variables });
    // An answer whose userUserFeedback is null gives undefined here, which reportUser treats as a
    // failure although nothing was thrown.
    return data?.currentUserReportUser?.userUserFeedback?.id;
  };

  const reportUser = async (report: Report, { onSuccess }: Options = {}) => {
    const failure = staticTr(t("Error saving feedback. Please try again!"));
    let reportId: number | undefined;
    try {
      reportId = await send(report);
    } catch (err) {
      return errHandler(err, {
        USER_REPORT_USER_DUPLICATE_REPORT: {
          alert: staticTr(t("Error. You already reported this user.")),
          // An earlier report did arrive, though its answer was lost: the list still has to learn of it.
          handler: () => useFriendsAndGroupsQuery.refetch({}),
        },
        default: { alert: failure },
      });
    }
    if (reportId === undefined) return alertErr(failure);

    forgetUser(report.aboutUserId);
    logReporting("REASONING_SCREEN_ON_SUCCESS");
    createAlert({ body: staticTr(t("Report submitted successfully.")), mode: "SUCCESS" });
    // Comes last, when the friend is gone from the list and the alert was created. After a failure
    // it is not called.
    onSuccess?.(reportId);
  };

  return { reportUser, loading };
};
