import type { AvatarItem } from "@/components/avatar/avatarItems";
import { nativeAssets, type NativeAsset } from "@/components/images/nativeAssets";
import type { AvatarItemCategory } from "@/referenceData/enums.generated";
import { msg } from "@/translation/tr";

export type AvatarEditorCategory = {
  category: AvatarItemCategory;
  name: string;
  icon: NativeAsset;
  /** The avatar can go without any item of this category. */
  allowsEmpty?: boolean;
  /** The category of the colours for these items. A colour is an item of the avatar, too. */
  colorCategory?: AvatarItemCategory;
  /** The grid then shows every item in every colour. */
  hideColorPicker?: boolean;
  /** For items that are too small to be seen on the whole figure. */
  isCloseUp?: boolean;
};

export const categories: readonly [AvatarEditorCategory, ...AvatarEditorCategory[]] = [
  {
    category: "V2_BASE_COLOR",
    name: msg("Face"),
    icon: nativeAssets.iconAvatarCategoryBase,
    colorCategory: "V2_BASE_SHAPE",
    hideColorPicker: true,
  },
  {
    category: "V2_EYE_SHAPE",
    name: msg("Eyes"),
    icon: nativeAssets.iconAvatarCategoryEyes,
    colorCategory: "V2_EYE_COLOR",
    isCloseUp: true,
  },
  {
    category: "V2_EYEBROW_SHAPE",
    name: msg("Eyebrows"),
    icon: nativeAssets.iconAvatarCategoryEyebrows,
    colorCategory: "V2_EYEBROW_COLOR",
    isCloseUp: true,
  },
  {
    category: "V2_MOUTH",
    name: msg("Mouth"),
    icon: nativeAssets.iconAvatarCategoryMouth,
    isCloseUp: true,
  },
  {
    category: "V2_HAIR_SHAPE",
    name: msg("Hair"),
    icon: nativeAssets.iconAvatarCategoryHair,
    allowsEmpty: true,
    colorCategory: "V2_HAIR_COLOR",
  },
  {
    category: "V2_FACIAL_HAIR_SHAPE",
    name: msg("Beard"),
    icon: nativeAssets.iconAvatarCategoryFacialhair,
    allowsEmpty: true,
    colorCategory: "V2_FACIAL_HAIR_COLOR",
    isCloseUp: true,
  },
  { category: "V2_OUTFIT", name: msg("Outfit"), icon: nativeAssets.iconAvatarCategoryOutfit },
  {
    category: "V2_ACCESSORIES",
    name: msg("Accessories"),
    icon: nativeAssets.iconAvatarCategoryAccessories,
    allowsEmpty: true,
  },
  {
    category: "V2_BLUSH",
    name: msg("Cheeks"),
    icon: nativeAssets.iconAvatarCategoryBlush,
    allowsEmpty: true,
    isCloseUp: true,
  },
  { category: "V2_BACKGROUND", name: msg("Background"), icon: nativeAssets.iconAvatarCategoryBackground },
];

/** The avatar's present colour, or else the first one. */
export const getInitialSelectedColorItem = (
  avatarItems: readonly AvatarItem[],
  avatar: readonly number[],
  { colorCategory }: AvatarEditorCategory,
): AvatarItem | undefined => {
  const colors = avatarItems.filter(({ category }) => category === colorCategory);
  return colors.find(({ id }) => avatar.includes(id)) ?? colors[0];
};
