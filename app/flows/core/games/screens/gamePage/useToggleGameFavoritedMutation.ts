import { useCallback } from "react";
import { GameDocument, ToggleGameFavoritedDocument } from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";
import { refetchByKeyImmediately, RefetchReason } from "../../refetchGames";

/**
 * The game as the server last confirmed it. Taps before its next answer all ask for the same, so an impatient user ends
 * up with what the first tap wanted.
 */
const readConfirmed = (id: number) =>
  getClient().readQuery({ query: GameDocument, variables: { id } })?.gameById;

const setFavorited = async (gameId: number, favorited: boolean, favoritedCount: number) => {
  await getClient().mutate({
    mutation: ToggleGameFavoritedDocument,
    variables: { gameId, favorited },
    optimisticResponse: {
      currentUserSetGameFavorited: {
        __typename: "CurrentUserSetGameFavoritedPayload",
        game: {
          __typename: "Game",
          id: gameId,
          favoritedAt: favorited ? new Date().toISOString() : null,
          gameMetricAlltime: {
            __typename: "GameMetricAlltime",
            gameId,
            favoritedCount: favoritedCount + (favorited ? 1 : -1),
          },
        },
      },
    },
  });
  refetchByKeyImmediately("MY_FAVORITES", RefetchReason.TOGGLED_FAVORITE);
};

export const useToggleGameFavoritedMutation = () => {
  const toggleGameFavorited = useCallback(
    (gameId: number, { onDone }: { onDone: (favorited: boolean) => void }) => {
      const game = readConfirmed(gameId);
      const favorited = !game?.favoritedAt;
      // After a failure the heart is unset again. There is no alert.
      setFavorited(gameId, favorited, game?.gameMetricAlltime?.favoritedCount ?? 0).catch(() => undefined);
      onDone(favorited);
    },
    [],
  );
  return { toggleGameFavorited };
};
