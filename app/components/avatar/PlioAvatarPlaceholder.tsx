import { CachedImage } from "@/components/images/CachedImage";
import { nativeAssets } from "@/components/images/nativeAssets";
import { AvatarFrame, useStyles, type AvatarFrameProps } from "./AvatarFrame";

/** Somebody without an avatar. */
export const PlioAvatarPlaceholder = ({ size, isCropped = true, ...frame }: AvatarFrameProps) => {
  const styles = useStyles(isCropped, size, false);
  return (
    <AvatarFrame {...frame} styles={styles}>
      <CachedImage uri={nativeAssets.artAvatarPlaceholder.uri} style={styles.imgStyle} />
    </AvatarFrame>
  );
};
