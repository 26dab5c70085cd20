import { createQueryHook } from "@/graphql/createQueryHook";
import {
  GameCommentCountDocument,
  GameCommentDocument,
  OrderedGameCommentsDocument,
} from "@/graphql/documents.generated";

/** Part of the list's key in the cache: all code that reads or edits the list has to use the same number. */
export const gameCommentsLimit = 100;

const ofGame = ({ gameId }: { gameId: number }) => (gameId ? { gameId } : "SKIP");

export const useOrderedGameCommentsQuery = createQueryHook(OrderedGameCommentsDocument, {
  variables: ({ gameId }: { gameId: number }) => (gameId ? { gameId, first: gameCommentsLimit } : "SKIP"),
  data: (answer) => ({ comments: answer?.currentUserOrderedGameComments?.nodes }),
});

export const useGameCommentCountQuery = createQueryHook(GameCommentCountDocument, {
  variables: ofGame,
  data: (answer) => ({ commentCount: answer?.gameById?.commentCount ?? 0 }),
});

export const useGameCommentQuery = createQueryHook(GameCommentDocument, {
  variables: ({ id }: { id: number }) => ({ id }),
  data: (answer) => ({ comment: answer?.gameCommentById ?? undefined }),
});
