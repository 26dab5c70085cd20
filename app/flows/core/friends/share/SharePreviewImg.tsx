import { useEffect, useState } from "react";
import { Image, StyleSheet } from "react-native";
import { hp } from "@/utils/screenPercentages";

/** The whole picture, as large as there is room: at most half the screen's height. */
export const SharePreviewImg = ({ img }: { img: string }) => {
  const [aspectRatio, setAspectRatio] = useState(1);
  useEffect(() => {
    Image.getSize(
      img,
      (width, height) => setAspectRatio(width / height || 1),
      () => undefined,
    );
  }, [img]);
  return <Image source={{ uri: img }} resizeMode="contain" style={[styles.picture, { aspectRatio }]} />;
};

const styles = StyleSheet.create({ picture: { width: "100%", maxHeight: hp(50), alignSelf: "center" } });
