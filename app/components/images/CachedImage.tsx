import { Image, type ImageStyle, type StyleProp } from "react-native";

export type CachedImageProps = {
  uri: string;
  style?: StyleProp<ImageStyle>;
  /** Browsers then decode it in the background: it shows a moment later, but does not hold a list up. */
  isLarge?: boolean;
  /** Called once the picture has loaded, or has failed to. */
  onSettled?: (isLoaded: boolean) => void;
  /** Called when a part of the picture has arrived. Browsers never call it. */
  onProgress?: () => void;
};

/** A remote picture that the phone keeps: the next time it shows at once, also without a connection. */
export const CachedImage = ({ uri, style, onSettled, onProgress }: CachedImageProps) => (
  <Image
    source={{ uri, cache: "force-cache" }}
    fadeDuration={0}
    // Otherwise Android keeps each picture in memory at its full size.
    resizeMethod="resize"
    onProgress={onProgress}
    onLoad={() => onSettled?.(true)}
    onError={() => onSettled?.(false)}
    style={style}
  />
);
