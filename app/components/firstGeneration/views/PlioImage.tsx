/*
 * Draws one picture from whichever kind of source it is given, filling its parent's width and
 * height unless told otherwise. Tint, resize mode and custom style reach only the two `Image`
 * branches; the SVG branches get just the size.
 */
import { Image, type DimensionValue, type ImageProps, type ImageStyle, type StyleProp } from "react-native";
import { SvgUri, SvgXml } from "react-native-svg";

type PlioImageProps = Pick<ImageProps, "resizeMode"> & {
  /** Of these four sources, the first one given is drawn. */
  svgXml?: string;
  content?: ImageProps["source"];
  uri?: string | null;
  svgUri?: string;
  width?: DimensionValue;
  height?: DimensionValue;
  customStyle?: StyleProp<ImageStyle>;
  tintColor?: string;
};

export const PlioImage = ({
  svgXml,
  content,
  uri,
  svgUri,
  width = "100%",
  height = "100%",
  customStyle,
  tintColor,
  resizeMode,
}: PlioImageProps) => {
  const size = { width, height };
  if (svgXml) return <SvgXml xml={svgXml} style={size} />;
  if (content)
    return (
      <Image source={content} resizeMode={resizeMode} tintColor={tintColor} style={[size, customStyle]} />
    );
  // An empty string is falsy like null, so `svgUri` gets its turn then too.
  if (uri)
    return (
      <Image
        source={{ uri, cache: "force-cache" }}
        resizeMode={resizeMode ?? "contain"}
        tintColor={tintColor}
        style={[size, customStyle]}
      />
    );
  return svgUri ? <SvgUri uri={svgUri} style={size} /> : null;
};
