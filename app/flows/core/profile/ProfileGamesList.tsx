/*
 * Shows games as a horizontal list of shrunken cards and decides what a press on them does. The
 * cards find their handlers in GameItemActionsContext, which useCardActions fills from the props
 * other than the games. With onChangeGame, both kinds of press hand the game to the caller.
 * Without it, a press on the card opens the details, and the play button asks the server for a
 * room. The constants for scale, gap and step and the margins of the cards depend on one another
 * and have to change together.
 */
import { useMemo } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { fixedItemLayout } from "@/components/lists/fixedItemLayout";
import { TextScaleContext } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { gameItemHeight, gameItemWidth } from "@/flows/core/games/cards/cardSizes";
import { GameItem } from "@/flows/core/games/cards/GameItem";
import {
  GameItemActionsContext,
  type GameItemActions,
} from "@/flows/core/games/cards/GameItemActionsContext";
import { gameWithIndexInfo, type GameRecord } from "@/flows/core/games/gameRecord";
import { useGamesQuery } from "@/flows/core/games/useGamesQuery";
import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";

type ProfileGamesListProps = {
  games: GameRecord[];
  /** The name under which the server counts rooms that are started from this list. */
  source: string;
  /**
   * Decides only which view is named in the user journey.
   */
  profileType: "private" | "public";
  listType: "developed" | "mostPlayed" | "recent";
  /** For users in a room: a press on a card or on its button changes the room's game. */
  onChangeGame?: (game: GameRecord) => void;
};

const useCardActions = ({
  source,
  profileType,
  listType,
  onChangeGame,
}: Omit<ProfileGamesListProps, "games">): GameItemActions => {
  const { gamesMap } = useGamesQuery({ fetchPolicy: "cache-first" });
  return useMemo((): GameItemActions => {
    if (onChangeGame) {
      const changeGame = (gameId: number) => {
        // Cards report an id, while the caller wants the whole record. An id that is not in the
        // map makes the press do nothing.
        const game = gamesMap.get(gameId);
        if (game) onChangeGame(game);
      };
      return { onGamePress: changeGame, onGamePlayPress: changeGame };
    }
    const view = profileType === "public" ? "PublicProfile" : "PrivateProfile";
    const journey = (type: string, gameId: number, index: number) => [
      { view, action: { type, listType, game: gameWithIndexInfo(gamesMap.get(gameId), index) } },
    ];
    return {
      onGamePress: (gameId, index) =>
        navigate("GAME_DETAILS", { userJourney: journey("tapOpenGameDetails", gameId, index), gameId }),
      onGamePlayPress: (gameId, index) =>
        dispatch(
          request("room/createRoomAndInvite", {
            userJourney: journey("tapPlayGame", gameId, index),
            source,
            initialGameId: gameId,
          }),
        ),
    };
  }, [gamesMap, listType, onChangeGame, profileType, source]);
};

/** The cards are the same as on the home tab, only smaller. */
const SCALE = 0.8;
const GAP = rel(12.8);
/**
 * The distance from the start of one card to the start of the next. If gameItemWidth were 200 and
 * GAP 13, it would be 0.8 * 200 + 13 = 173. It must match what the styles produce, or the list
 * would look for cards in the wrong places.
 */
const STEP = SCALE * gameItemWidth + GAP;

const getItemLayout = fixedItemLayout(STEP);
/**
 * Defined outside the list, since a component made during a render would be a new type each time
 * and would be mounted anew.
 */
const Gap = () => <View style={styles.gap} />;

/**
 * The rest object is new at each render, but useCardActions takes it apart and memoises on the
 * single values, so the context value stays the same. The text scale is 1 / 0.8 = 1.25, the
 * inverse of the scale of the cards.
 */
export const ProfileGamesList = ({ games, ...place }: ProfileGamesListProps) => (
  <GameItemActionsContext value={useCardActions(place)}>
    <TextScaleContext value={1 / SCALE}>
      <FlatList
        horizontal
        data={games}
        keyExtractor={({ gameId }) => String(gameId)}
        renderItem={({ item, index }) => (
          <View style={styles.card}>
            <GameItem game={item} index={index} />
          </View>
        )}
        getItemLayout={getItemLayout}
        ItemSeparatorComponent={Gap}
        initialNumToRender={4}
        maxToRenderPerBatch={4}
        windowSize={6}
        alwaysBounceHorizontal
        showsHorizontalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </TextScaleContext>
  </GameItemActionsContext>
);

/**
 * A transform shrinks the drawing but not the space that the layout reserves. For a width of 200,
 * the card is drawn 160 wide with 20 left free on each side, which the margin of -20 takes away.
 * The list itself reaches 16 beyond its parent on both sides, and the equal padding of the content
 * puts the first card back in line.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, marginHorizontal: rel(-16) },
  content: { paddingHorizontal: rel(16) },
  gap: { width: GAP },
  card: {
    marginHorizontal: (-(1 - SCALE) * gameItemWidth) / 2,
    marginVertical: (-(1 - SCALE) * gameItemHeight) / 2,
    transform: [{ scale: SCALE }],
  },
});
