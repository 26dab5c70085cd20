/*
 * Draws one collection of games and hands its cards their press handlers through a context, so the
 * row component needs no knowledge of rooms. A press on a card brings a game id, which is looked
 * up in the games query and passed on to the change-game flow.
 */
import { memo, useMemo } from "react";
import {
  GameItemActionsContext,
  type GameItemActions,
} from "@/flows/core/games/cards/GameItemActionsContext";
import type { CurationRecord } from "@/flows/core/games/curationRecord";
import { CurationRow } from "@/flows/core/games/rows/curationItemComponents";
import { useGamesQuery } from "@/flows/core/games/useGamesQuery";
import { navigate } from "@/routes/navigationService";
import { useRoomChangeGameFlow } from "../../changeGame";

/** A row of games. A tap on one changes the room's game. */
export const RoomCurationItemWithActionsContext = memo(function RoomCurationItemWithActionsContext({
  curation,
}: {
  curation: CurationRecord;
}) {
  const { id, displayType, emoji, title, games, homeGames } = curation;
  const { gamesMap } = useGamesQuery({ fetchPolicy: "cache-first" });
  const { onChangeGame } = useRoomChangeGameFlow();
  // With 10 games of which 4 are home games, the title opens the full list. With equal counts
  // there is nothing more to show, and the title gets no handler.
  const hasMore = games.length > homeGames.length;

  // Memoized because a new object would render all consumers of the context again.
  const actions = useMemo((): GameItemActions => {
    const choose = (gameId: number) => {
      const game = gamesMap.get(gameId);
      // An id that isn't in the map is ignored.
      if (game) onChangeGame(game);
    };
    return {
      onGamePress: choose,
      onGamePlayPress: choose,
      onTitlePress: hasMore ? () => navigate("GAMES_LIST", { curationId: id }) : undefined,
    };
  }, [gamesMap, hasMore, id, onChangeGame]);

  return (
    <GameItemActionsContext value={actions}>
      <CurationRow displayType={displayType} emoji={emoji} title={title} homeGames={homeGames} />
    </GameItemActionsContext>
  );
});
