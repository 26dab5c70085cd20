/*
 * Sends a like or its removal and shows the result at once. The optimistic answer has the type
 * name and id of the comment, by which Apollo finds the cached entry and updates the components
 * that show it, and Apollo drops it again if the request fails.
 */
import { useMutation } from "@apollo/client/react";
import { useCallback } from "react";
import { LikeGameCommentDocument } from "@/graphql/documents.generated";

/**
 * The count is used as given, so the caller has to include the change: liking a comment with 3
 * likes means passing 4.
 */
type Like = { commentId: number; like: boolean; optimisticLikeCount: number };

export const useLikeGameCommentMutation = () => {
  const [send] = useMutation(LikeGameCommentDocument);
  const likeGameComment = useCallback(
    ({ commentId, like, optimisticLikeCount }: Like) => {
      const answer = send({
        variables: { commentId, like },
        optimisticResponse: {
          currentUserLikeGameComment: {
            __typename: "CurrentUserLikeGameCommentPayload",
            query: {
              gameCommentById: {
                __typename: "GameComment",
                id: commentId,
                isLiked: like,
                likeCount: optimisticLikeCount,
              },
            },
          },
        },
      });
      // A refusal takes the heart back, and that says enough.
      answer.catch(() => undefined);
    },
    [send],
  );
  return { likeGameComment };
};
