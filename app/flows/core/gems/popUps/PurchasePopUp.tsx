/*
 * Asks for a price in gems on a sliding card and carries out the answer. The route params bring
 * the texts, the purchase and the id of a callback, and the gem balance decides what a tap on the
 * buy button leads to. With enough gems, the purchase goes back through that callback; otherwise
 * another pop-up opens. The tap handler is handed to close instead of being called directly, so
 * that closing and the outcome stay tied together.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { palette } from "@/components/tokens/palette";
import { Pressable } from "@/components/touch/touchables";
import { popUpAnimations } from "@/componentsCore/popUp/popUpAnimations";
import { SlidingCard } from "@/componentsCore/popUp/SlidingCard";
import { useClosePopUp } from "@/componentsCore/popUp/useClosePopUp";
import { logMatchingUserJourney } from "@/flows/core/matching/logMatchingUserJourney";
import { dismissKeyboard } from "@/platform/keyboard";
import { navigate } from "@/routes/navigationService";
import { useParams } from "@/routes/useParams";
import { confirmPurchaseCallback } from "../purchase/confirmPurchaseCallback";
import { PurchasePopUpBox } from "../purchase/PurchasePopUpBox";
import { useCanPay } from "../purchase/useCanPay";

/** Asks whether the user wants to pay. The purchase itself is made by the screen that opened the pop-up. */
export const PurchasePopUp = () => {
  const params = useParams("PURCHASE_POP_UP");
  const { callbackId, title, subtitle, icon, userJourney, purchase } = params;
  // With this policy a cached balance is used at once and the server is asked as well, so the
  // balance can still change while the card is open.
  const { balance, isBalanceAwaited, canPay } = useCanPay(purchase.gems, "cache-and-network");
  const confirm = confirmPurchaseCallback.useCallbackById(callbackId);
  const { isClosing, close } = useClosePopUp();
  useEffect(dismissKeyboard, []);

  // The tap is added to the journey before the outcome is chosen, so a confirmed purchase and a
  // logged failure both carry the balance and price that the choice was based on.
  const buy = () => {
    const { gems: price, type: purchaseType } = purchase;
    const action = { type: "tapBuy", balance, price, purchaseType };
    const userJourneyAfterPurchasePopUp = [...userJourney, { view: "PurchasePopUp", action }];
    // A price equal to the balance is enough: 200 gems pay for 200, while 4 gems do not pay for 5
    // and the code goes on below.
    if (canPay) return confirm({ userJourneyAfterPurchasePopUp, purchase });
    // Types such as matchSpecificGame are logged as a failed matching. For changeDisplayName the
    // log is skipped and just the pop-up opens.
    if (purchaseType.startsWith("match"))
      logMatchingUserJourney({ failedBecause: "insufficientGems" }, userJourneyAfterPurchasePopUp);
    navigate("INSUFFICIENT_GEMS_POP_UP");
  };

  // This return has to stay below the hooks, because React needs the same hooks to run on each
  // render. Reanimated starts an exiting animation when its view is unmounted.
  if (isClosing) return null;
  return (
    <View style={styles.screen}>
      <Animated.View
        entering={popUpAnimations.backgroundEntering}
        exiting={popUpAnimations.backgroundExiting}
        style={[StyleSheet.absoluteFill, styles.backdrop]}
      />
      <SlidingCard style={styles.cardLayer}>
        <Pressable accessible={false} onPress={() => close()} style={StyleSheet.absoluteFill} />
        <PurchasePopUpBox
          title={title}
          subtitle={subtitle}
          icon={icon}
          gems={purchase.gems}
          isBuyDisabled={isBalanceAwaited}
          onBuy={() => close(buy)}
          onClose={() => close()}
        />
      </SlidingCard>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  cardLayer: { flex: 1, justifyContent: "flex-end" },
  backdrop: { backgroundColor: palette.black25 },
});
