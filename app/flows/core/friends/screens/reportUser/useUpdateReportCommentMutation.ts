/*
 * Saves the user's comment on a report that was filed before. An error that the mutation throws
 * becomes an alert and ends the call, so that onSuccess, which may leave the screen, runs only
 * after the mutation has resolved.
 */
import { useMutation } from "@apollo/client/react";
import { UpdateUserUserFeedbackDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { staticTr, t } from "@/translation/tr";

type Comment = {
  /** Of the report. */
  id: number;
  comment: string;
};

export const useUpdateReportCommentMutation = () => {
  const [mutate, { loading }] = useMutation(UpdateUserUserFeedbackDocument);

  const updateReportComment = async (variables: Comment, { onSuccess }: { onSuccess: () => void }) => {
    try {
      await mutate({ variables });
    } catch (err) {
      return errHandler(err, {
        default: { alert: [staticTr(t("Error saving feedback. Please try again!")), "ERR"] },
      });
    }
    onSuccess();
  };

  return { updateReportComment, loading };
};
