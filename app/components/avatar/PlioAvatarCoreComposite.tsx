import { useMemo } from "react";
import type { Avatar } from "@/referenceData/avatar";
import { isNotNull } from "@/utils/isNotNull";
import { avatarAssetUrl } from "./avatarAddresses";
import { useAvatarAssets } from "./avatarAssets";
import type { AvatarFrameProps } from "./AvatarFrame";
import { AvatarLayers } from "./AvatarLayers";

type PlioAvatarCoreCompositeProps = AvatarFrameProps & {
  avatar: Avatar;
  isBackgroundTransparent?: boolean;
  /** The wide background instead of the square one. */
  useFullBackground?: boolean;
};

/** Drawn in layers, so that after a change of clothes only the new item has to load. */
export const PlioAvatarCoreComposite = ({
  avatar,
  isBackgroundTransparent = false,
  useFullBackground = false,
  ...frame
}: PlioAvatarCoreCompositeProps) => {
  const { background, backgroundFull, layers } = useAvatarAssets(avatar);
  const addresses = useMemo(() => {
    const behind = useFullBackground ? backgroundFull : background;
    return [isBackgroundTransparent ? null : behind, ...layers].filter(isNotNull).map(avatarAssetUrl);
  }, [isBackgroundTransparent, useFullBackground, background, backgroundFull, layers]);
  return <AvatarLayers {...frame} addresses={addresses} />;
};
