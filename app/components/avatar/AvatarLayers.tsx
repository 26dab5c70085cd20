import { memo } from "react";
import type { ImageStyle, StyleProp } from "react-native";
import { CachedImage } from "@/components/images/CachedImage";
import { AvatarFrame, useStyles, type AvatarFrameProps } from "./AvatarFrame";
import { AvatarLoader } from "./AvatarLoader";
import { useAvatarLoadingState } from "./useAvatarLoadingState";

type AvatarItemImgProps = {
  src: string;
  style: StyleProp<ImageStyle>;
  /** Also called for a picture that fails to load, so that nobody waits for it. */
  onLoaded: (src: string) => void;
};

const AvatarItemImg = memo(function AvatarItemImg({ src, style, onLoaded }: AvatarItemImgProps) {
  return <CachedImage uri={src} style={style} onSettled={() => onLoaded(src)} />;
});

type AvatarLayersProps = AvatarFrameProps & {
  /** The lowest first. */
  addresses: readonly string[];
};

/** Pictures from the network on top of each other, with a sign while any of them is awaited. */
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
        // The address as key: what a changed avatar still wears stays as it is.
        <AvatarItemImg key={address} src={address} style={styles.imgStyle} onLoaded={onItemLoaded} />
      ))}
    </AvatarFrame>
  );
};
