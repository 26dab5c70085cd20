import { Asset } from "expo-asset";
import { Image, View, type ImageSourcePropType, type ViewStyle } from "react-native";
import type { TintedImageProps } from "./TintedImage";

const addressOf = (source: ImageSourcePropType): string => {
  if (typeof source === "number") return Asset.fromModule(source).uri;
  return (Array.isArray(source) ? source[0]?.uri : source.uri) ?? "";
};

/** A coloured box with the image as its mask: for a browser that is far less work than a filter for each icon. */
export const TintedImage = ({ source, tintColor, style }: TintedImageProps) => {
  if (!tintColor) return <Image source={source} resizeMode="contain" style={style} />;
  const cutOut = {
    backgroundColor: tintColor,
    maskImage: `url("${addressOf(source)}")`,
    maskSize: "contain",
    maskPosition: "center",
    maskRepeat: "no-repeat",
  } as ViewStyle;
  return <View style={[style as ViewStyle, cutOut]} />;
};
