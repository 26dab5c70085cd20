/** Changes to the cached comments of a game. Each can be undone with `rollback`. */
import { updateQuery } from "@/graphql/cacheEdits";
import {
  GameCommentCountDocument,
  OrderedGameCommentsDocument,
  type GameCommentFragment,
} from "@/graphql/documents.generated";
import { gameCommentsLimit } from "./gameCommentQueries";

/** Puts a comment first, and removes an older one with the same id. */
export const addComment = (gameId: number, comment: GameCommentFragment) => {
  const edit = (added: GameCommentFragment[]) =>
    updateQuery({
      query: OrderedGameCommentsDocument,
      variables: { gameId, first: gameCommentsLimit },
      produceNewData: ({ currentUserOrderedGameComments: list }) => {
        if (list) list.nodes = [...added, ...list.nodes.filter(({ id }) => id !== comment.id)];
      },
    });
  edit([comment]);
  return { rollback: () => edit([]) };
};

export const countComment = (gameId: number) => {
  const edit = (difference: number) =>
    updateQuery({
      query: GameCommentCountDocument,
      variables: { gameId },
      produceNewData: ({ gameById: game }) => {
        if (game) game.commentCount = (game.commentCount ?? 0) + difference;
      },
    });
  edit(1);
  return { rollback: () => edit(-1) };
};
