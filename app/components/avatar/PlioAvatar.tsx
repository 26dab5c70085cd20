import { memo } from "react";
import type { Avatar } from "@/referenceData/avatar";
import { CachedImage } from "@/components/images/CachedImage";
import { nativeAssets } from "@/components/images/nativeAssets";
import { AvatarFrame, useStyles, type AvatarFrameProps } from "./AvatarFrame";
import { PlioAvatarCoreComposite } from "./PlioAvatarCoreComposite";
import { PlioAvatarCoreFlat } from "./PlioAvatarCoreFlat";

const PlioAvatarPlaceholder = ({ size, isCropped = true, ...frame }: AvatarFrameProps) => {
  const styles = useStyles(isCropped, size, false);
  return (
    <AvatarFrame {...frame} styles={styles}>
      <CachedImage uri={nativeAssets.artAvatarPlaceholder.uri} style={styles.imgStyle} />
    </AvatarFrame>
  );
};

type PlioAvatarProps = AvatarFrameProps & {
  avatar?: Avatar | null;
  /** Draws the avatar in layers on the phone, instead of loading the one picture that the server has drawn. */
  composite?: boolean;
  /** Composites only. */
  isBackgroundTransparent?: boolean;
  /** Composites only. */
  useFullBackground?: boolean;
};

export const PlioAvatar = memo(function PlioAvatar({
  avatar,
  composite = false,
  isBackgroundTransparent,
  useFullBackground,
  ...frame
}: PlioAvatarProps) {
  if (!avatar) return <PlioAvatarPlaceholder {...frame} />;
  if (!composite)
    return <PlioAvatarCoreFlat {...frame} avatar={avatar} useFullBackground={useFullBackground} />;
  return (
    <PlioAvatarCoreComposite
      {...frame}
      avatar={avatar}
      isBackgroundTransparent={isBackgroundTransparent}
      useFullBackground={useFullBackground}
    />
  );
});
