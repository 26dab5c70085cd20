import { Image, type ImageStyle, type StyleProp } from "react-native";

export type CachedImageProps = {
  uri: string;
  style?: StyleProp<ImageStyle>;
  /** Browsers may show it a moment later, so that no list waits for it. */
  isLarge?: boolean;
  /** The picture is there, or it will not come. */
  onSettled?: (isLoaded: boolean) => void;
  /** A part of it has come; browsers do not tell. */
  onProgress?: () => void;
};

/** A picture that, once seen, is there at once, also without a connection. */
export const CachedImage = ({ uri, style, onSettled, onProgress }: CachedImageProps) => (
  <Image
    source={{ uri, cache: "force-cache" }}
    fadeDuration={0}
    // Android would keep each one in memory as large as it was sent.
    resizeMethod="resize"
    onProgress={onProgress}
    onLoad={() => onSettled?.(true)}
    onError={() => onSettled?.(false)}
    style={style}
  />
);
