/*
 * Posts a comment and shows it before the server has answered. A provisional comment goes into the
 * cached list and the count goes up by one, then the request is sent. The real comment replaces
 * the provisional one on success, while an error or an answer without a comment undoes both edits,
 * hands the text back and raises an alert.
 */
import { useState } from "react";
import { alertErr } from "@/alerts/createAlert";
import {
  CreateGameCommentDocument,
  OrderedGameCommentsDocument,
  type GameCommentFragment,
} from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { ifLost } from "@/graphql/lostAnswers";
import { optimisticId } from "@/graphql/optimisticId";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { staticTr, t } from "@/translation/tr";
import { addComment, countComment } from "./gameCommentEdits";
import { gameCommentsLimit, useOrderedGameCommentsQuery } from "./gameCommentQueries";

const post = async (gameId: number, text: string, userId: number) => {
  // The comments known before the request. A comment counts as new only if its id is not among
  // them, so an older one by the same user with the same text is not mistaken for it. If the list
  // isn't loaded, nothing counts as new.
  const earlier = useOrderedGameCommentsQuery.read({ gameId }).comments;
  const isNew = ({ id, originalText, userProfileEditable }: GameCommentFragment) =>
    originalText === text &&
    userProfileEditable?.userId === userId &&
    earlier?.every((comment) => comment.id !== id);
  const list = { gameId, first: gameCommentsLimit };
  // Looks for the posted comment in the list and gives it the shape of the mutation's payload, so
  // that `post` can read both in the same way.
  const context = ifLost(OrderedGameCommentsDocument, list, ({ currentUserOrderedGameComments: found }) => {
    const gameComment = found?.nodes.find(isNew);
    return gameComment && { gameComment };
  });
  const variables = { gameId, text };
  const { data } = await getClient().mutate({ mutation: CreateGameCommentDocument, variables, context });
  return data?.currentUserCreateGameComment?.gameComment;
};

const tellFailure = (err?: unknown) => {
  const alert = staticTr(t("Your comment could not be posted. Please try again!"));
  // No error means that the server answered without a comment. There is no error code to look up
  // then, so the general alert is shown directly.
  if (err === undefined) alertErr(alert);
  else
    errHandler(err, {
      GAME_COMMENT_MAX_LENGTH: { alert: staticTr(t("Your comment is too long 😅")) },
      default: { alert },
    });
};

type Options = {
  gameId: number;
  /** Is called when the comment is in the list, which may be before the server has it. */
  onShown: (text: string) => void;
  /**
   * Gets the text back on each failure, even if `onShown` was not called.
   */
  onFailure: (text: string) => void;
};

export const useCreateGameCommentMutation = ({ gameId, onShown, onFailure }: Options) => {
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  const [createGameCommentLoading, setIsLoading] = useState(false);

  const createGameComment = async (text: string) => {
    if (!gameId || !currentUser) return;
    const provisional: GameCommentFragment = {
      __typename: "GameComment",
      id: optimisticId(),
      text,
      originalText: text,
      likeCount: 0,
      isLiked: false,
      userProfileEditable: currentUser.userProfileEditable,
      isGameDevComment: false,
    };
    const added = addComment(gameId, provisional);
    const counted = countComment(gameId);
    // Takes back this comment's own changes, not a saved state: it filters out the provisional id
    // and subtracts one, so comments that arrived in the meantime stay.
    const undo = () => {
      added.rollback();
      counted.rollback();
      onFailure(text);
    };

    setIsLoading(true);
    const answer = post(gameId, text, currentUser.id);
    // Without a cached list the provisional comment had nowhere to go. `onShown` then waits for
    // the server's answer, so the text isn't cleared while the comment is nowhere to be seen.
    const hasList = useOrderedGameCommentsQuery.read({ gameId }).comments !== undefined;
    if (hasList) onShown(text);
    try {
      const comment = await answer;
      if (comment) {
        // The two comments have different ids, so adding the real one would not push out the
        // provisional one. The count is left alone because it already includes this comment.
        added.rollback();
        addComment(gameId, comment);
        if (!hasList) onShown(text);
      } else {
        undo();
        tellFailure();
      }
    } catch (err) {
      undo();
      tellFailure(err);
    } finally {
      setIsLoading(false);
    }
  };

  return { createGameComment, createGameCommentLoading };
};
