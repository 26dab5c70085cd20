/** Addresses of the pictures of the first kind of avatars, which the app no longer shows. */
export const sizes = [90, 165, 420] as const;
/** How much larger than its frame a picture is: for avatars cropped to the face, and for whole ones. */
export const smallSizeRatio = 1.59;
export const largeSizeRatio = 1.24;

type Size = (typeof sizes)[number];
type AddressOf = (path: string) => string;
type ItemIds = Record<"background" | "base" | "expression" | "hair" | "headgear" | "accessory", number>;

export const getNearestSize = (width: number, height: number, isCropped: boolean): Size => {
  const wanted = Math.min(width, height) * (isCropped ? smallSizeRatio : largeSizeRatio);
  return sizes.find((size) => wanted <= size) ?? 420;
};

export const getItemImgSrc = (itemId: number, size: Size, addressOf: AddressOf, variant?: string): string =>
  addressOf(
    `img/avatar_customization/png/item_${[itemId, size, variant].filter((part) => part !== undefined).join("_")}.png`,
  );

export const getImgSources = ({
  width,
  height,
  isCropped,
  isBackgroundTransparent,
  avatarItemsIds,
  nerroUrlFromSlug,
}: {
  width: number;
  height: number;
  isCropped: boolean;
  isBackgroundTransparent: boolean;
  avatarItemsIds: ItemIds;
  nerroUrlFromSlug: AddressOf;
}) => {
  const size = getNearestSize(width, height, isCropped);
  const { background, base, expression, hair, headgear, accessory } = avatarItemsIds;
  const backgroundAs = (variant: string) => getItemImgSrc(background, size, nerroUrlFromSlug, variant);
  const items = [base, expression, hair, headgear, accessory];
  return {
    fullBgSrc: isCropped || isBackgroundTransparent ? null : backgroundAs("full"),
    compositeSrcs: [
      ...(isCropped && !isBackgroundTransparent ? [backgroundAs("cropped")] : []),
      ...items.map((id) => getItemImgSrc(id, size, nerroUrlFromSlug)),
    ],
  };
};

/** In degrees. */
export const getTiltAngle = (tilt: number): number => 360 + tilt * 15;
