import { useState } from "react";
import { Image, StyleSheet } from "react-native";

/** The whole picture, as large as there is room. */
export const SharePreviewImg = ({ img }: { img: string }) => {
  const [aspectRatio, setAspectRatio] = useState(1);
  return (
    <Image
      source={{ uri: img }}
      resizeMode="contain"
      onLoad={({ nativeEvent: { source } }) => setAspectRatio(source.width / source.height || 1)}
      style={[styles.picture, { aspectRatio }]}
    />
  );
};

const styles = StyleSheet.create({ picture: { width: "100%", maxHeight: "100%", alignSelf: "center" } });
