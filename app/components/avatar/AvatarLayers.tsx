import { memo } from "react";
import type { ImageStyle, StyleProp } from "react-native";
import { CachedImage } from "@/components/images/CachedImage";
import { AvatarFrame, useStyles, type AvatarFrameProps } from "./AvatarFrame";
import { AvatarLoader } from "./AvatarLoader";
import { useAvatarLoadingState } from "./useAvatarLoadingState";

type AvatarItemImgProps = {
  src: string;
  style: StyleProp<ImageStyle>;
  /** Also called when the picture fails to load, so that the loading sign goes away. */
  onLoaded: (src: string) => void;
};

const AvatarItemImg = memo(function AvatarItemImg({ src, style, onLoaded }: AvatarItemImgProps) {
  return <CachedImage uri={src} style={style} onSettled={() => onLoaded(src)} />;
});

type AvatarLayersProps = AvatarFrameProps & {
  /** The lowest first. */
  addresses: readonly string[];
};

/** Remote pictures on top of each other, with a loading sign until all of them are there. */
export const AvatarLayers = ({ addresses, size, isCropped = true, ...frame }: AvatarLayersProps) => {
  const { loading, onItemLoaded } = useAvatarLoadingState(addresses);
  const styles = useStyles(isCropped, size, loading);
  return (
    <AvatarFrame
      {...frame}
      styles={styles}
      loader={<AvatarLoader visible={loading} showBackdrop={isCropped} avatarSize={size} />}
    >
      {addresses.map((address) => (
        // The address as key: after a change of the avatar, only new pictures have to load.
        <AvatarItemImg key={address} src={address} style={styles.imgStyle} onLoaded={onItemLoaded} />
      ))}
    </AvatarFrame>
  );
};
