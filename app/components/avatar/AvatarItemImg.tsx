import { memo, useState } from "react";
import { Image, type ImageStyle, type StyleProp } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { CachedImage } from "./CachedImage";

type AvatarItemImgProps = {
  src: string;
  style: StyleProp<ImageStyle>;
  /** Also for a picture that does not come: nobody is to wait for it. */
  onLoaded: (src: string) => void;
  /** A whole person who does not come leaves the placeholder; a missing hat is only missing. */
  isWholePerson?: boolean;
};

export const AvatarItemImg = memo(function AvatarItemImg({
  src,
  style,
  onLoaded,
  isWholePerson = false,
}: AvatarItemImgProps) {
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed && isWholePerson) return <Image source={nativeAssets.artAvatarPlaceholder} style={style} />;
  return (
    <CachedImage
      uri={src}
      style={style}
      onSettled={(isLoaded) => {
        setHasFailed(!isLoaded);
        onLoaded(src);
      }}
    />
  );
});
