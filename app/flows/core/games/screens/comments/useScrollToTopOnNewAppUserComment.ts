import { useEffect, useRef } from "react";
import type { FlatList } from "react-native";
import type { GameCommentFragment } from "@/graphql/documents.generated";

type Input = { comments: GameCommentFragment[] | undefined; appUserId: number | null };

/** Shows the user what they have just said: gives the holder for the list. */
export const useScrollToTopOnNewAppUserComment = ({ comments, appUserId }: Input) => {
  const list = useRef<FlatList<GameCommentFragment>>(null);
  const ownId = comments?.find((comment) => comment.userProfileEditable?.userId === appUserId)?.id;
  useEffect(() => {
    list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [ownId]);
  return list;
};
