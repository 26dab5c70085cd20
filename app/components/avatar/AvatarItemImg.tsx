import { memo } from "react";
import type { ImageStyle, StyleProp } from "react-native";
import { CachedImage } from "@/components/images/CachedImage";

type AvatarItemImgProps = {
  src: string;
  style: StyleProp<ImageStyle>;
  /** Also called for a picture that fails to load, so that nobody waits for it. */
  onLoaded: (src: string) => void;
};

export const AvatarItemImg = memo(function AvatarItemImg({ src, style, onLoaded }: AvatarItemImgProps) {
  return <CachedImage uri={src} style={style} onSettled={() => onLoaded(src)} />;
});
