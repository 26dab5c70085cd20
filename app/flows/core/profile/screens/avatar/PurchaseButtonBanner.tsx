/*
 * Shows the price of an avatar item at the bottom of the screen, with a way to buy it and a way to
 * back out. A dynamic flag chooses between a sliding card with the shared purchase box and a plain
 * panel with two buttons. Both get the same price and callbacks, so the caller need not know which
 * is shown; the purchase itself is left to onBuy.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import type { AvatarItem } from "@/components/avatar/avatarItems";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonHelper } from "@/componentsCore/buttons/CoreButtonHelper";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { SlidingCard } from "@/componentsCore/popUp/SlidingCard";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { PurchasePopUpBox } from "@/flows/core/gems/purchase/PurchasePopUpBox";
import { localizeNumber } from "@/translation/numbers";
import { staticTr, t } from "@/translation/tr";

type PurchaseButtonBannerProps = {
  item: AvatarItem;
  /** True until the user's gem balance is loaded. */
  isBuyDisabled: boolean;
  onBuy: () => void;
  onCancel: () => void;
};

/** Offers to buy the item that the avatar is trying on. */
export const PurchaseButtonBanner = ({ item, isBuyDisabled, onBuy, onCancel }: PurchaseButtonBannerProps) => {
  const isSheet = Boolean(useDynamicFlags().dynamicFlags.gemsForMatching);
  // Read even when the card is shown and does not use it, since hooks must run in the same order
  // on each render and so cannot follow the early return.
  const { bottom } = useSafeAreaInsets();
  const gems = item.gemCost ?? 0;
  if (isSheet)
    return (
      <SlidingCard style={styles.banner}>
        <PurchasePopUpBox gems={gems} isBuyDisabled={isBuyDisabled} onBuy={onBuy} onClose={onCancel} />
      </SlidingCard>
    );
  // The larger of the two paddings wins: without a bottom inset the buttons still keep rel(24) of
  // space, and a larger inset replaces that space instead of adding to it.
  return (
    <View style={[styles.banner, styles.panel, { paddingBottom: Math.max(bottom, rel(24)) }]}>
      <CoreButtonPrimary
        variant="cta"
        icon="gem"
        label={staticTr(t("Buy for {0}", { 0: localizeNumber(String(gems)) }))}
        disabled={isBuyDisabled}
        onPress={onBuy}
      />
      <CoreButtonHelper variant="default" label={staticTr(t("Cancel"))} onPress={onCancel} />
    </View>
  );
};

const styles = StyleSheet.create({
  banner: { position: "absolute", bottom: 0, left: 0, right: 0 },
  panel: { gap: rel(8), paddingTop: rel(24), paddingHorizontal: rel(16), backgroundColor: palette.plum },
});
