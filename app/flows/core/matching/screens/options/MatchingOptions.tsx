/*
 * Offers a search in any game of a list or in one certain game, and starts it once the purchase is
 * confirmed. A tap on a priced card with a known game list or game only opens the purchase pop-up,
 * which receives the purchase and the id of a callback. That callback then requests the match. If
 * no single game is at hand, the second card leads to the screen for choosing games instead, and
 * nothing is bought here.
 */
import { useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useCallback } from "react";
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { GradientView } from "@/components/GradientView";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { useGameQuery } from "@/flows/core/games/useGameQuery";
import {
  confirmPurchaseCallback,
  type ConfirmPurchase,
} from "@/flows/core/gems/purchase/confirmPurchaseCallback";
import { gemAmounts } from "@/referenceData/gemAmounts";
import type { RootStackParams } from "@/routes/routes";
import { useParams } from "@/routes/useParams";
import { skipTr, staticTr, t } from "@/translation/tr";
import { matchingPictures } from "../../matchingPictures";
import { useCurationData } from "../../useCurationData";
import { useRequestQuickMatch } from "../../useRequestQuickMatch";
import { MatchingOptionButton } from "./MatchingOptionButton";

/**
 * The cards look up their prices in the same table, so the price on a card and the one sent to the
 * pop-up agree.
 */
const { ALL_GAMES, SPECIFIC_GAMES } = gemAmounts.matchingCosts;

/** The two ways to find a teammate, for any game or for selected ones, each with its price in gems. */
export const MatchingOptions = () => {
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();
  const params = useParams("MATCHING_OPTIONS");
  // The list is empty until the curation is found, and stays so if there is none. The card for any
  // game is disabled meanwhile, as there would be no ids to search with.
  const { games } = useCurationData(params);
  // Without a game, also while it is still being loaded, the second card shows the choice of
  // games.
  const { game } = useGameQuery({ id: params.withGameId, fetchPolicy: "cache-first" });
  const { requestQuickMatch } = useRequestQuickMatch();
  const { bottom } = useSafeAreaInsets();

  // Depends on `games`, since an older function would go on sending the ids of an older list.
  const confirm = useCallback<ConfirmPurchase>(
    ({ purchase, userJourneyAfterPurchasePopUp: userJourney }) => {
      // The two tests exclude each other, and a purchase of another type starts no search.
      if (purchase.type === "matchAllGames")
        requestQuickMatch({
          gameIds: games.map(({ gameId }) => gameId),
          purchaseType: "ALL_GAMES",
          userJourney,
        });
      // The id comes from the purchase itself and not from `game`, so the search is for the game
      // that was offered in the pop-up.
      if (purchase.type === "matchSpecificGame")
        requestQuickMatch({ gameIds: [purchase.gameId], purchaseType: "SPECIFIC_GAMES", userJourney });
    },
    [games, requestQuickMatch],
  );
  // The pop-up gets this id in its route params, not the function.
  const callbackId = confirmPurchaseCallback.useSetCallback(confirm);

  // Builds a new array and leaves the one in the route params untouched: a journey of two steps
  // becomes one of three, with the tap on this screen at the end.
  const journeyWith = (type: string) => [
    ...params.userJourney,
    { view: "MatchingOptions", action: { type } },
  ];
  const offer = { callbackId, title: staticTr(t("Find Teammate")) };
  const buyAllGames = () =>
    navigation.navigate("PURCHASE_POP_UP", {
      ...offer,
      subtitle: staticTr(t("Any Game")),
      icon: { image: matchingPictures.allGames },
      userJourney: journeyWith("tapAllGames"),
      purchase: { gems: ALL_GAMES, type: "matchAllGames" },
    });
  // Hands on all params of this screen and replaces just the journey, so the next screen offers
  // the same curation.
  const chooseGames = () =>
    navigation.navigate("MATCHING_CHOOSE_GAMES", { ...params, userJourney: journeyWith("tapChooseGames") });

  return (
    <View style={styles.screen}>
      <View style={styles.picture}>
        <Image source={matchingPictures.options} style={styles.filling} />
      </View>
      <GradientView gradient={palette.gradientDeepPurple} style={styles.screen}>
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: Math.max(bottom, rel(24)) }]}>
          <View style={styles.texts}>
            <PlioText type="headingBold" color="white" align="center">
              {staticTr(t("Find Teammate"))}
            </PlioText>
            <PlioText type="body" color="mauve" align="center">
              {staticTr(t("Match and game with someone new!"))}
            </PlioText>
          </View>
          <View style={styles.cards}>
            <MatchingOptionButton
              type="ALL_GAMES"
              label={staticTr(t("Any Game"))}
              image={matchingPictures.allGames}
              disabled={games.length === 0}
              onPress={buyAllGames}
            />
            {game ? (
              <MatchingOptionButton
                type="SPECIFIC_GAMES"
                label={skipTr(game.title)}
                gamePreviewUrl={game.previewImgUrl}
                onPress={() =>
                  navigation.navigate("PURCHASE_POP_UP", {
                    ...offer,
                    subtitle: skipTr(game.title),
                    icon: game.previewImgUrl ? { gamePreviewUrl: game.previewImgUrl } : undefined,
                    userJourney: journeyWith("tapSpecificGame"),
                    purchase: { gems: SPECIFIC_GAMES, type: "matchSpecificGame", gameId: game.gameId },
                  })
                }
              />
            ) : (
              <MatchingOptionButton
                type="SPECIFIC_GAMES"
                label={staticTr(t("Choose Games"))}
                image={matchingPictures.specificGame}
                onPress={chooseGames}
              />
            )}
          </View>
        </ScrollView>
      </GradientView>
    </View>
  );
};

/**
 * The picture's height follows from its width: 375 wide gives 375 / 1.5625 = 240 high. The
 * gradient below fills the rest, and its content scrolls if it does not fit.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.nightfall },
  picture: { aspectRatio: 1.5625 },
  filling: { width: "100%", height: "100%" },
  content: { gap: rel(24), paddingTop: rel(24), paddingHorizontal: rel(24) },
  texts: { gap: rel(8) },
  cards: { flexDirection: "row", gap: rel(24) },
});
