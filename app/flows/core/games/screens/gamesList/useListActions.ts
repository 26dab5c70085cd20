/*
 * Builds the press handlers for the cards of the games list. The room state is checked first, then
 * the user journey, and one of three pairs of handlers results: change the room's game, do
 * nothing, or navigate and create a room. The last pair extends the received journey with a step
 * that records the curation, the kind of search and the pressed game.
 */
import { useMemo } from "react";
import { dispatch, request } from "@/requests/request";
import type { UserJourney } from "@/requests/userJourney";
import { navigate } from "@/routes/navigationService";
import { useRoomChangeGameFlow } from "@/flows/core/room/changeGame";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import type { GameItemActions } from "../../cards/GameItemActionsContext";
import { curationInfo, type CurationRecord } from "../../curationRecord";
import { gameWithIndexInfo } from "../../gameRecord";
import { useGamesQuery } from "../../useGamesQuery";

/**
 * In a room, a press on a card changes the room's game. Outside, it opens the game's page or starts a room, which need
 * a `userJourney`: without one, a press does nothing.
 */
export const useListActions = (
  userJourney: UserJourney | undefined,
  curation: CurationRecord | undefined,
  searchText: string,
): GameItemActions => {
  const { gamesMap } = useGamesQuery({ fetchPolicy: "cache-first" });
  const isInRoom = useIsInRoom();
  const { onChangeGame } = useRoomChangeGameFlow();
  // Blanks count as no search, in line with useGamesSearch, which then returns the full list.
  const search = searchText.trim() ? "results" : "all";

  // Depends on "results" or "all" and not on the text itself, so typing further letters keeps the
  // same handlers and context value.
  return useMemo((): GameItemActions => {
    if (isInRoom) {
      const choose = (gameId: number) => {
        // An id that is not in the catalogue is ignored, so the room keeps its game.
        const game = gamesMap.get(gameId);
        if (game) onChangeGame(game);
      };
      return { onGamePress: choose, onGamePlayPress: choose };
    }
    if (!userJourney) return { onGamePress: doNothing, onGamePlayPress: doNothing };
    // Makes a new array and leaves the caller's journey unchanged: one step from the home tab
    // becomes two.
    const journeyTo = (type: string, gameId: number, index: number) => [
      ...userJourney,
      {
        view: "GamesList",
        state: { curation: curationInfo(curation), search },
        action: { type, game: gameWithIndexInfo(gamesMap.get(gameId), index) },
      },
    ];
    return {
      onGamePress: (gameId, index) =>
        navigate("GAME_DETAILS", { userJourney: journeyTo("tapOpenGameDetails", gameId, index), gameId }),
      onGamePlayPress: (gameId, index) =>
        dispatch(
          request("room/createRoomAndInvite", {
            userJourney: journeyTo("tapPlayGame", gameId, index),
            source: "CREATE_ROOM_HOME",
            initialGameId: gameId,
          }),
        ),
    };
  }, [curation, gamesMap, isInRoom, onChangeGame, search, userJourney]);
};

/**
 * May stand below its use, since the hook runs after the whole module has been evaluated.
 */
const doNothing = () => undefined;
