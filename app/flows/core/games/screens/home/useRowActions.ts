/*
 * Builds the press handlers for one curation row, each recording a journey of a single step that
 * names the row and, for a card, the game. The display type divides the rows in two: teammate rows
 * lead to the matching screens, the others to a new room or the full list. A dynamic flag picks
 * which matching screen is opened. The handlers are memoized, so the context value of a row
 * changes only with its inputs.
 */
import { useMemo } from "react";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import type { GameItemActions } from "../../cards/GameItemActionsContext";
import { curationWithIndexInfo, type CurationRecord } from "../../curationRecord";
import { gameWithIndexInfo } from "../../gameRecord";
import { useGamesQuery } from "../../useGamesQuery";

/** For presses on a row of the home tab. User journeys begin here. */
export const useRowActions = (curation: CurationRecord, rowIndex: number): GameItemActions => {
  const { gamesMap } = useGamesQuery({ fetchPolicy: "cache-first" });
  const matchingRoute = useDynamicFlags().dynamicFlags.gemsForMatching
    ? "MATCHING_OPTIONS"
    : "MATCHING_CHOOSE_GAMES";

  return useMemo((): GameItemActions => {
    const { id: curationId, displayType, games, homeGames } = curation;
    const rowInfo = curationWithIndexInfo(curation, rowIndex);
    // The index is the card's position within the row, while rowIndex above is the position of the
    // row on the tab.
    const gameAt = (gameId: number, index: number) => gameWithIndexInfo(gamesMap.get(gameId), index);
    const journey = (action: { type: string; game?: unknown; curation: unknown }) => [
      { view: "Games", action },
    ];

    // Takes the mode first and returns the handler, so one function serves both kinds of row and
    // the game's page learns which kind it was opened from.
    const openGamePage = (matchingMode: boolean) => (gameId: number, index: number) =>
      navigate("GAME_DETAILS", {
        userJourney: journey({
          type: "tapOpenGameDetails",
          game: gameAt(gameId, index),
          curation: rowInfo,
        }),
        gameId,
        matchingMode,
      });
    const play = (gameId: number, index: number) =>
      dispatch(
        request("room/createRoomAndInvite", {
          userJourney: journey({ type: "tapPlayGame", game: gameAt(gameId, index), curation: rowInfo }),
          source: "CREATE_ROOM_HOME",
          initialGameId: gameId,
        }),
      );
    // Opened from the title, where no card was pressed, so no game is selected beforehand.
    const openMatching = () =>
      navigate(matchingRoute, {
        userJourney: journey({ type: "tapOpenMatchingChoseGames", curation: rowInfo }),
        withGameId: null,
        curationId,
      });
    const openMatchingWithGame = (gameId: number, index: number) =>
      navigate(matchingRoute, {
        userJourney: journey({
          type: "tapOpenMatchingChoseGamesWithGameSelected",
          game: gameAt(gameId, index),
          curation: curationWithIndexInfo(curation, index),
        }),
        withGameId: gameId,
        curationId,
      });
    // Leaves out searchAll, so the list screen looks up this curation by its id and does not show
    // the whole catalogue.
    const openList = () =>
      navigate("GAMES_LIST", {
        userJourney: journey({ type: "tapOpenCurationList", curation: rowInfo }),
        curationId,
      });

    const isMatching = displayType === "FIND_TEAMMATE";
    // The title gets a handler only if the curation has more games than the row shows. With 12
    // games and 8 on the home tab the key is present; with 8 and 8 the spread of false adds
    // nothing.
    return {
      onGamePress: openGamePage(isMatching),
      onGamePlayPress: isMatching ? openMatchingWithGame : play,
      ...(games.length > homeGames.length && { onTitlePress: isMatching ? openMatching : openList }),
    };
  }, [curation, gamesMap, matchingRoute, rowIndex]);
};
