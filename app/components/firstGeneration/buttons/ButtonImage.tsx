/*
 * Draws a button's picture: a ready `icon` wins over an address, and `style` reaches only the
 * latter.
 */
import type { ReactNode } from "react";
import { Image, type ImageStyle, type StyleProp } from "react-native";

type ButtonImageProps = { icon?: ReactNode; iconUri?: string; style: StyleProp<ImageStyle> };

export const ButtonImage = ({ icon, iconUri, style }: ButtonImageProps) =>
  icon ?? (iconUri ? <Image source={{ uri: iconUri }} resizeMode="contain" style={style} /> : null);
