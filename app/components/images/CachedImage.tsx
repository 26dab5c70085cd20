import { Image, type ImageStyle, type StyleProp } from "react-native";

export type CachedImageProps = {
  uri: string;
  style?: StyleProp<ImageStyle>;
  /** The picture is there, or it will not come. */
  onSettled?: (isLoaded: boolean) => void;
};

/** A picture that, once seen, is there at once, also without a connection. */
export const CachedImage = ({ uri, style, onSettled }: CachedImageProps) => (
  <Image
    source={{ uri, cache: "force-cache" }}
    fadeDuration={0}
    onLoad={() => onSettled?.(true)}
    onError={() => onSettled?.(false)}
    style={style}
  />
);
