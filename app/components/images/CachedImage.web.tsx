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
  // A finger that moves over a phone's pictures does not mark them blue.
  userSelect: "none",
};

/** The browser's own image shows what it knows in the first frame; the usual image view stays empty for one. */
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
