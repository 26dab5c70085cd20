import { useMemo, useState } from "react";
import { useAvatarItemsQuery, type AvatarItem } from "@/components/avatar/avatarItems";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";
import { isNotNull } from "@/utils/isNotNull";
import { categories, getInitialSelectedColorItem, type AvatarEditorCategory } from "./avatarCategories";
import { buildCells, getRest, type AvatarGridCell } from "./avatarCells";

type PendingAvatarPurchase = {
  item: AvatarItem;
  /** The avatar before any item was tried on that is not paid for. */
  previousAvatar: number[];
};

/** Compares two avatars without regard to the order of their items. */
const isSameOutfit = (one: readonly number[], other: readonly number[]) =>
  [...one].sort().join() === [...other].sort().join();

/** The state of the avatar editor: the edited avatar, and the items to choose from. */
export const useAvatarEditor = (savedAvatar: readonly (number | null)[] | undefined) => {
  const { avatarItems } = useAvatarItemsQuery({ fetchPolicy: "cache-first" });
  const { purchases } = useGemsAndPurchasesQuery({ fetchPolicy: "cache-and-network" });
  const [edited, setEdited] = useState<number[]>([]);
  const [entry, setEntry] = useState<AvatarEditorCategory>(categories[0]);
  const [colorId, setColorId] = useState<number>();
  const [triedOn, setTriedOn] = useState<PendingAvatarPurchase | null>(null);
  // An item may have been tried on before the purchases were loaded, and belong to the user already.
  const isOwned = purchases.some(({ avatarItemId }) => avatarItemId === triedOn?.item.id);
  const pendingPurchase = isOwned ? null : triedOn;

  const saved = useMemo(() => savedAvatar?.filter(isNotNull) ?? [], [savedAvatar]);
  const avatar = edited.length > 0 ? edited : saved;
  const colors = useMemo(
    () => avatarItems.filter(({ category }) => category === entry.colorCategory),
    [avatarItems, entry],
  );
  const selectedColor =
    colors.find(({ id }) => id === colorId) ?? getInitialSelectedColorItem(avatarItems, avatar, entry);
  const cells = useMemo(() => {
    const boughtIds = new Set(purchases.map(({ avatarItemId }) => avatarItemId));
    return buildCells({ avatarItems, avatar, entry, selectedColor, boughtIds });
  }, [avatarItems, avatar, entry, selectedColor, purchases]);

  /** Takes off the item that was only tried on. */
  const cancelPurchase = () => {
    if (pendingPurchase) setEdited(pendingPurchase.previousAvatar);
    setTriedOn(null);
  };

  return {
    avatar,
    isChanged: !isSameOutfit(avatar, saved),
    entry,
    colors: entry.hideColorPicker ? [] : colors,
    selectedColor,
    cells,
    pendingPurchase,
    cancelPurchase,
    /** To be called when the item was bought. */
    keepPurchase: () => setTriedOn(null),

    chooseCategory: (next: AvatarEditorCategory) => {
      const kept = pendingPurchase?.previousAvatar ?? avatar;
      cancelPurchase();
      setEntry(next);
      setColorId(getInitialSelectedColorItem(avatarItems, kept, next)?.id);
    },
    chooseColor: (color: AvatarItem) => {
      const worn = avatar.find((id) =>
        avatarItems.some((item) => item.id === id && item.category === entry.category),
      );
      if (worn !== undefined) setEdited([...getRest({ avatarItems, avatar, entry }), worn, color.id]);
      setColorId(color.id);
    },
    chooseCell: ({ item, nextAvatar, bought }: AvatarGridCell) => {
      const previousAvatar = pendingPurchase?.previousAvatar ?? [...avatar];
      setTriedOn(item?.gemCost && !bought ? { item, previousAvatar } : null);
      setEdited(nextAvatar);
    },
  };
};
