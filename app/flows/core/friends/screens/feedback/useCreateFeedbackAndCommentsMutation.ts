/*
 * Sends the feedback mutation and reports the outcome through exactly one of two callbacks. On
 * failure, `onFailed` runs before the error goes to `errHandler` with a default alert.
 */
import { useMutation } from "@apollo/client/react";
import {
  CreateFeedbackAndCommentsDocument,
  type CreateFeedbackAndCommentsMutationVariables,
} from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { staticTr, t } from "@/translation/tr";

type Reactions = { onCompleted: () => void; onFailed: () => void };

export const useCreateFeedbackAndCommentsMutation = () => {
  const [mutate, { loading }] = useMutation(CreateFeedbackAndCommentsDocument);

  const createFeedbackAndComments = async (
    variables: CreateFeedbackAndCommentsMutationVariables,
    { onCompleted, onFailed }: Reactions,
  ) => {
    try {
      await mutate({ variables });
    } catch (err) {
      onFailed();
      const alert = staticTr(t("Error saving feedback. Please try again!"));
      return errHandler(err, { default: { alert: [alert, "ERR"] } });
    }
    // Stays outside the `try`, so an error thrown by `onCompleted` is not reported as a failed
    // save.
    onCompleted();
  };

  return { loading, createFeedbackAndComments };
};
