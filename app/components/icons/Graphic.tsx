/*
 * Shows one of a fixed set of packaged pictures, chosen by name, in a square that `rel(300)` sizes
 * unless the caller's style says otherwise.
 */
import { Image, StyleSheet, type ImageProps } from "react-native";
import { nativeAssets } from "../images/nativeAssets";
import { rel } from "../tokens/sizes";

const pictures = {
  cake: nativeAssets.artCake,
  gamingKids: nativeAssets.artPopupImagesStartRoom,
  matrix: nativeAssets.artMatrix,
  sadKids: nativeAssets.artSadKids,
  threeKids: nativeAssets.artNoRooms,
  wifi: nativeAssets.artNoWifi2,
};

export type GraphicName = keyof typeof pictures;

type GraphicProps = Omit<ImageProps, "source"> & { name: GraphicName };

/**
 * `source` comes after the passed props and `style` after the default one, so callers can change
 * the size but not the picture.
 */
export const Graphic = ({ name, resizeMode = "contain", style, ...imageProps }: GraphicProps) => (
  <Image {...imageProps} source={pictures[name]} resizeMode={resizeMode} style={[styles.picture, style]} />
);

const styles = StyleSheet.create({ picture: { width: rel(300), height: rel(300), aspectRatio: 1 } });
