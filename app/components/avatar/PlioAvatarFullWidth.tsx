import { StyleSheet, View } from "react-native";
import type { Avatar } from "@/referenceData/avatar";
import { CachedImage } from "@/components/images/CachedImage";
import { rel } from "@/components/tokens/sizes";
import { avatarAssetUrl } from "./avatarAddresses";
import { useAvatarAssets } from "./avatarAssets";
import { PlioAvatar } from "./PlioAvatar";

type PlioAvatarFullWidthProps = {
  avatar: Avatar | null | undefined;
  /** Of the avatar, not of the banner. */
  size: number;
  height: number;
  position?: "left" | "center" | "right";
};

const nobody: Avatar = [];

/** A banner as wide as its parent, with the avatar in front of its background. */
export const PlioAvatarFullWidth = ({ avatar, size, height, position }: PlioAvatarFullWidthProps) => {
  const { background, backgroundFull } = useAvatarAssets(avatar ?? nobody);
  return (
    <View style={[styles.banner, { height }]}>
      {background && <CachedImage uri={avatarAssetUrl(background)} style={styles.scene} />}
      {backgroundFull && <CachedImage uri={avatarAssetUrl(backgroundFull)} style={styles.scene} />}
      <View style={position && styles[position]}>
        <PlioAvatar avatar={avatar} size={size} composite isCropped={false} isBackgroundTransparent />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  banner: { width: "100%", justifyContent: "flex-end", alignItems: "flex-start" },
  scene: { position: "absolute", top: 0, left: 0, width: "100%", height: "100%" },
  left: { left: rel(-16) },
  center: { alignSelf: "center" },
  right: { alignSelf: "flex-end", right: rel(-16) },
});
