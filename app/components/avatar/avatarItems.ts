import { createQueryHook } from "@/graphql/createQueryHook";
import { AvatarItemsDocument, type AvatarItemsQuery } from "@/graphql/documents.generated";
import { isNotNull } from "@/utils/isNotNull";

type ServedItem = NonNullable<AvatarItemsQuery["avatarItems"]>["nodes"][number];

export type AvatarItem = Omit<ServedItem, "__typename" | "assetRoute" | "pickerColor"> & {
  /** The parts of the name of the item's picture file. */
  assetRoute: string[];
  pickerColor: string[];
};

const toAvatarItem = ({ __typename, assetRoute, pickerColor, ...item }: ServedItem): AvatarItem => ({
  ...item,
  assetRoute: assetRoute?.filter(isNotNull) ?? [],
  pickerColor: pickerColor?.filter(isNotNull) ?? [],
});

const byPrice = (a: AvatarItem, b: AvatarItem) =>
  (a.gemCost ?? 0) - (b.gemCost ?? 0) || (a.editorOrder ?? 0) - (b.editorOrder ?? 0);

/** All items that an avatar can wear, the cheapest first. */
export const useAvatarItemsQuery = createQueryHook(AvatarItemsDocument, {
  data: (answer) => ({
    avatarItems: (answer?.avatarItems?.nodes ?? [])
      // The others are for an older kind of avatars, which the app no longer draws.
      .filter(({ category }) => category.startsWith("V2_"))
      .map(toAvatarItem)
      .sort(byPrice),
  }),
});
