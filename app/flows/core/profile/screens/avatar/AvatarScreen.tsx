/*
 * Lets the user try on, buy and save avatar items. The editor hook holds the avatar being edited
 * and at most one pending purchase; the screen passes its parts to the menus, the grid and the
 * preview, and calls it back with each choice. Buying and saving run as mutations that block the
 * screen while they last. Both can also be started from a pop-up, which receives the ID of a
 * callback registered here. A pending item has to be bought or cancelled before the screen can be
 * left.
 */
import { StackActions, useFocusEffect, useRoute } from "@react-navigation/native";
import { useCallback } from "react";
import { StyleSheet, View } from "react-native";
import { PlioAvatarFullWidth } from "@/components/avatar/PlioAvatarFullWidth";
import { StatusBarShade } from "@/components/frames/StatusBarShade";
import { headerHeight } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { useCanPay } from "@/flows/core/gems/purchase/useCanPay";
import { onHardwareBack } from "@/platform/hardwareBack";
import { closeRoute, dispatch, navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useValueRef } from "@/utils/useValueRef";
import { usePrivateProfileQuery } from "../../usePrivateProfileQuery";
import { useSaveAvatarMutation } from "../../useSaveAvatarMutation";
import { confirmPurchaseCallback, saveAvatarCallback } from "./avatarCallbacks";
import { AvatarGrid } from "./AvatarGrid";
import { AvatarScreenHeader } from "./AvatarScreenHeader";
import { CategoryMenu } from "./CategoryMenu";
import { ColorMenu } from "./ColorMenu";
import { PurchaseButtonBanner } from "./PurchaseButtonBanner";
import { useAvatarEditor } from "./useAvatarEditor";
import { usePurchaseAvatarItemMutation } from "./usePurchaseAvatarItemMutation";

/** Makes the phone's back button do the same as the screen's own, which asks before changes are lost. */
const useOwnWayBack = (goBack: () => void) => {
  // The function passed in is new on each render. Reaching it through the ref lets the focus
  // effect keep one subscription and still call the latest version.
  const latest = useValueRef(goBack);
  useFocusEffect(
    useCallback(
      () =>
        onHardwareBack(() => {
          latest.current();
          return true;
        }),
      [latest],
    ),
  );
};

export const AvatarScreen = () => {
  const { key } = useRoute();
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { privateProfile } = usePrivateProfileQuery({ userId, fetchPolicy: "cache-first" });
  // The profile may not be loaded yet, so the editor has to cope with an undefined avatar.
  const editor = useAvatarEditor(privateProfile?.avatar);
  const { avatar, pendingPurchase, cancelPurchase, keepPurchase, selectedColor } = editor;
  const { purchaseAvatarItem, purchaseAvatarItemLoading } = usePurchaseAvatarItemMutation();
  const { saveAvatar, savingAvatar } = useSaveAvatarMutation({ withSuccessAlert: true });
  const isBusy = purchaseAvatarItemLoading || savingAvatar;

  // The item is kept on the avatar only after the purchase went through. Otherwise it stays
  // pending, with the banner still up, and the user can try again or cancel.
  const purchase = async (variables: { avatarItemId: number }) => {
    if (await purchaseAvatarItem(variables)) keepPurchase();
  };
  // Functions are not put into route parameters; the pop-up gets this ID and calls back with the
  // item's ID.
  const confirmCallbackId = confirmPurchaseCallback.useSetCallback((variables) => void purchase(variables));
  const isBoughtAtOnce = Boolean(useDynamicFlags().dynamicFlags.gemsForMatching);
  // Without a pending purchase the cost is taken as 0. While the balance is awaited, the banner's
  // button is disabled, so buy is not reached with an answer that is not final.
  const { isBalanceAwaited, canPay } = useCanPay(pendingPurchase?.item.gemCost ?? 0, "cache-first");
  // The balance is checked first, so a user with too few gems sees neither the confirmation nor a
  // failed purchase. After that the flag decides between buying at once and asking in a pop-up.
  const buy = () => {
    if (!pendingPurchase) return;
    const { id: avatarItemId, gemCost } = pendingPurchase.item;
    if (!canPay) navigate("INSUFFICIENT_GEMS_POP_UP");
    else if (isBoughtAtOnce) void purchase({ avatarItemId });
    else
      navigate("PURCHASE_CONFIRMATION_POP_UP", {
        callbackId: confirmCallbackId,
        newAvatar: avatar,
        avatarItemId,
        gemCost: gemCost ?? 0,
      });
  };

  // Closes the screen by its own key and not by going back one step, because the save may have
  // been started from a pop-up on top of it. If saving fails, the screen stays open with the
  // changes.
  const save = async () => {
    if (userId !== null && (await saveAvatar({ userId, avatar }))) closeRoute(key);
  };
  const saveCallbackId = saveAvatarCallback.useSetCallback(() => void save());
  // Unsaved changes lead to a question whose answer can trigger the save above; without changes
  // the stack is cleared down to its first screen.
  const close = () => {
    if (editor.isChanged) navigate("AVATAR_SCREEN_CHANGES_POP_UP", { callbackId: saveCallbackId });
    else dispatch(StackActions.popToTop());
  };

  // The order matters. A press during a purchase or save is swallowed, so the screen cannot go
  // away under a running request. Next, a pending item is taken off, and the screen stays. Only
  // with nothing pending does the press close it, so leaving with an item on trial takes two
  // presses.
  useOwnWayBack(() => {
    if (isBusy) return;
    if (pendingPurchase) cancelPurchase();
    else close();
  });

  // While an item is pending the header gets no cancel handler, which leaves the banner and the
  // phone's back button as ways to drop it. The grid is keyed by category, so another category
  // mounts a new list that starts at the top instead of keeping the old scroll position.
  return (
    <PlioLoadingView loading={isBusy} isTransparent dark>
      <AvatarScreenHeader onCancel={pendingPurchase ? undefined : close} />
      <View style={styles.preview}>
        <PlioAvatarFullWidth avatar={avatar} size={rel(240)} height={PREVIEW_HEIGHT} position="center" />
        <StatusBarShade />
      </View>
      <CategoryMenu selectedCategory={editor.entry} setSelectedCategory={editor.chooseCategory} />
      {editor.colors.length > 0 && selectedColor && (
        <ColorMenu
          colors={editor.colors}
          selectedColor={selectedColor}
          setSelectedColor={editor.chooseColor}
        />
      )}
      <AvatarGrid
        key={editor.entry.category}
        // A chosen item is added to the present avatar, so nothing can be chosen before that is loaded.
        cells={privateProfile ? editor.cells : []}
        isCloseUp={editor.entry.isCloseUp}
        onChoose={editor.chooseCell}
        bottomInset={pendingPurchase ? rel(160) : 0}
      />
      {pendingPurchase && (
        <PurchaseButtonBanner
          item={pendingPurchase.item}
          isBuyDisabled={isBalanceAwaited}
          onBuy={buy}
          onCancel={cancelPurchase}
        />
      )}
    </PlioLoadingView>
  );
};

/**
 * Shared by the picture and the box that clips it, so that the two keep the same height.
 */
const PREVIEW_HEIGHT = rel(300);

const styles = StyleSheet.create({
  /** Reaches up behind the header. */
  preview: { height: PREVIEW_HEIGHT, marginTop: -headerHeight, overflow: "hidden" },
});
