/*
 * Draws an image fitted whole inside its styled size, with the tint passed straight on to the
 * platform's image view.
 */
import type { ImageSourcePropType, ImageStyle, StyleProp } from "react-native";
import { Image } from "react-native";

export type TintedImageProps = {
  source: ImageSourcePropType;
  /** Without one the image keeps its own colours. */
  tintColor?: string;
  style?: StyleProp<ImageStyle>;
};

export const TintedImage = ({ source, tintColor, style }: TintedImageProps) => (
  <Image source={source} resizeMode="contain" tintColor={tintColor} style={style} />
);
