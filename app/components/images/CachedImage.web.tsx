import { useState, type CSSProperties } from "react";
import { View, type ViewStyle } from "react-native";
import type { CachedImageProps } from "./CachedImage";
import { useIsWorthFetching } from "./flyingLists";
import { keepPicture } from "./keptPictures";

const filling: CSSProperties = {
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  objectFit: "cover",
  // Otherwise a mouse that is dragged across pictures selects them.
  userSelect: "none",
};

/** An `img` shows a cached picture in its first frame; the usual image view would stay empty for one frame. */
export const CachedImage = ({ uri, style, isLarge = false, onSettled }: CachedImageProps) => {
  const [failedUri, setFailedUri] = useState<string>();
  const isWorthFetching = useIsWorthFetching(uri);
  return (
    <View style={[{ overflow: "hidden" }, style as ViewStyle]}>
      {isWorthFetching && uri !== failedUri && (
        <img
          src={uri}
          alt=""
          draggable={false}
          decoding={isLarge ? "async" : "sync"}
          onLoad={() => {
            keepPicture(uri);
            onSettled?.(true);
          }}
          onError={() => {
            setFailedUri(uri);
            onSettled?.(false);
          }}
          style={filling}
        />
      )}
    </View>
  );
};
