/*
 * Starts the search for a teammate with the selected games, either at once or after the user has
 * confirmed the price. Without the gems flag a tap requests the match directly. With it, a tap
 * opens the purchase pop-up, which gets the games and the id of a callback, and the confirmed
 * purchase comes back through that callback.
 */
import { useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useAtomValue } from "jotai";
import { useCallback } from "react";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import type { GameRecord } from "@/flows/core/games/gameRecord";
import {
  confirmPurchaseCallback,
  type ConfirmPurchase,
} from "@/flows/core/gems/purchase/confirmPurchaseCallback";
import { gemAmounts } from "@/referenceData/gemAmounts";
import type { UserJourney } from "@/requests/userJourney";
import type { RootStackParams } from "@/routes/routes";
import { staticTr, t } from "@/translation/tr";
import { matchingPictures } from "../../matchingPictures";
import { selectedMatchingGamesAtom } from "../../selectedMatchingGames";
import { useRequestQuickMatch } from "../../useRequestQuickMatch";

type StartMatchingButtonProps = { userJourney: UserJourney; allGames: GameRecord[] };

export const StartMatchingButton = ({ userJourney, allGames }: StartMatchingButtonProps) => {
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();
  const { gemsForMatching } = useDynamicFlags().dynamicFlags;
  const selected = useAtomValue(selectedMatchingGamesAtom);
  // The selection may hold ids that are not in `allGames`. With [3, 2] selected and only 1 and 2
  // on offer, [2] remains; if nothing remains, the button is disabled.
  const gameIds = selected.filter((id) => allGames.some(({ gameId }) => gameId === id));
  const { requestQuickMatch } = useRequestQuickMatch();

  // Takes the game ids from the confirmed purchase, not from the current selection. The type check
  // comes first because it narrows the purchase to the kind that carries them.
  const confirm = useCallback<ConfirmPurchase>(
    ({ purchase, userJourneyAfterPurchasePopUp }) => {
      if (purchase.type === "matchChooseGames")
        requestQuickMatch({
          gameIds: purchase.gameIds,
          purchaseType: "SPECIFIC_GAMES",
          userJourney: userJourneyAfterPurchasePopUp,
        });
    },
    [requestQuickMatch],
  );
  // The route params carry this id in place of the function itself.
  const callbackId = confirmPurchaseCallback.useSetCallback(confirm);

  const start = () => {
    // A null `purchaseType` leaves no pending purchase, so no message about spent gems follows.
    if (!gemsForMatching) return requestQuickMatch({ gameIds, purchaseType: null, userJourney });
    navigation.navigate("PURCHASE_POP_UP", {
      callbackId,
      title: staticTr(t("Find Teammate")),
      subtitle: staticTr(t("Selected Games")),
      icon: { image: matchingPictures.specificGame },
      userJourney,
      purchase: { gems: gemAmounts.matchingCosts.SPECIFIC_GAMES, type: "matchChooseGames", gameIds },
    });
  };

  return (
    <CoreButtonPrimary
      variant="cta"
      icon="teammate"
      label={staticTr(t("Find Teammate"))}
      disabled={!gameIds.length}
      onPress={start}
    />
  );
};
