/*
 * Shows the page of one game and starts what its buttons do. The game and its recent players are
 * loaded separately, so the page appears as soon as the game is there and the statistics follow.
 * Header and content share one set of actions, and the scroll offset goes from the scroll view to
 * the cover behind the status bar. Until there is a game, skeletons fill the screen.
 */
import { NetworkStatus } from "@apollo/client";
import { StyleSheet } from "react-native";
import Animated, { FadeOut } from "react-native-reanimated";
import { StatusBarCover } from "@/components/frames/StatusBarCover";
import { GradientView } from "@/components/GradientView";
import { useAnimatedScrollOffset } from "@/components/lists/useAnimatedScrollOffset";
import { contentHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import type { RootStackParams } from "@/routes/routes";
import { useParams } from "@/routes/useParams";
import { gameInfo } from "../../gameRecord";
import { Content } from "./Content";
import { Header } from "./Header";
import { ContentSkeleton, HeaderSkeleton } from "./skeletons";
import { useGameByIdOrTesterAccessLinkKey } from "./useGameByIdOrTesterAccessLinkKey";
import { useGameRecentPlayers } from "./useGameRecentPlayers";

type GamePageProps = RootStackParams["GAME_DETAILS"];

const GamePage = ({
  userJourney,
  gameId,
  matchingMode = false,
  shouldRequestPlaytestAccess,
}: GamePageProps) => {
  // The game can be found by the link key of a playtest as well as by its id. The key is undefined
  // when the route has no such request.
  const { game } = useGameByIdOrTesterAccessLinkKey(shouldRequestPlaytestAccess?.linkKey, gameId);
  const { recentPlayers, loading, networkStatus } = useGameRecentPlayers({
    id: gameId,
    fetchPolicy: "cache-and-network",
  });
  // Not during a refetch, or the page would jump each time.
  const arePlayersAwaited = loading && networkStatus !== NetworkStatus.refetch;
  // The handler writes the offset that the status bar cover reads, so both have to come from the
  // same call. The cover is opaque at an offset of `contentHeight`.
  const { scrollOffset, scrollHandler } = useAnimatedScrollOffset();
  const { animatedAllLayout, gemsForMatching } = useDynamicFlags().dynamicFlags;

  // Makes a new array with one more step and leaves the route's own journey unchanged. It is
  // called when a button is pressed, so it describes the game as it was at the last render.
  const journeyTo = (type: string) => [
    ...userJourney,
    { view: "GameDetails", action: { type, game: gameInfo(game) } },
  ];
  // Given to both the header and the content, so a button in either place starts the same action
  // with the same journey.
  const actions = {
    onStartRoomWithGame: () =>
      dispatch(
        request("room/createRoomAndInvite", {
          userJourney: journeyTo("tapPlayGame"),
          source: "CREATE_ROOM_GAME_CARD_SOLO",
          initialGameId: gameId,
        }),
      ),
    // The flag picks only the screen. Both routes get the same parameters, with this game already
    // selected.
    onFindTeammate: () =>
      navigate(gemsForMatching ? "MATCHING_OPTIONS" : "MATCHING_CHOOSE_GAMES", {
        userJourney: journeyTo("tapOpenMatchingChoseGamesWithGameSelected"),
        withGameId: gameId,
        curationKey: "FIND_TEAMMATE",
      }),
  };

  // The skeleton lies over the whole screen instead of taking part in the layout, so while it
  // fades out the real page can already stand in its final place. Without the flag it disappears
  // at once.
  return (
    <GradientView gradient={palette.gradientDeepPurple} style={styles.page}>
      {game ? (
        <Animated.ScrollView
          onScroll={scrollHandler}
          scrollEventThrottle={16}
          showsVerticalScrollIndicator={false}
        >
          <Header game={game} matchingMode={matchingMode} {...actions} />
          <Content
            game={game}
            recentPlayers={recentPlayers}
            arePlayersAwaited={arePlayersAwaited}
            {...actions}
          />
        </Animated.ScrollView>
      ) : (
        <Animated.View
          exiting={animatedAllLayout ? FadeOut.duration(300) : undefined}
          style={StyleSheet.absoluteFill}
        >
          <HeaderSkeleton matchingMode={matchingMode} />
          <ContentSkeleton />
        </Animated.View>
      )}
      <StatusBarCover scrollOffset={scrollOffset} opaqueAt={contentHeight} />
    </GradientView>
  );
};

/** The page of one game can be replaced by that of another. The key resets its state then. */
export const GameDetailsScreen = () => {
  const params = useParams("GAME_DETAILS");
  // The link key counts too: game 7 without a key gives "7 " and with the key "abc" gives "7 abc",
  // so the same game opened through a playtest link starts afresh.
  const { gameId, shouldRequestPlaytestAccess } = params;
  return <GamePage key={`${gameId} ${shouldRequestPlaytestAccess?.linkKey ?? ""}`} {...params} />;
};

const styles = StyleSheet.create({ page: { flex: 1 } });
