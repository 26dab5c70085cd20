import { memo, useState, type ReactNode } from "react";
import { Image, PixelRatio, StyleSheet, View, type ImageStyle } from "react-native";
import { GradientView } from "@/components/GradientView";
import { CachedImage } from "@/components/images/CachedImage";
import { palette } from "@/components/tokens/palette";
import { emojiToUnifiedMap } from "@/referenceData/emoji/emojiCodes";
import { getEmojiUrl } from "@/referenceData/emoji/getEmojiUrl";
import { getLocalEmojiSource } from "@/referenceData/emoji/getLocalEmojiSource";
import { useTypedSelector } from "@/store/useTypedSelector";
import { nerroUrlFromSlug } from "@/config/mediaUrls";
import { PlioAvatar } from "./PlioAvatar";

type GroupEmojiAvatarProps = {
  emoji: string;
  size: number;
  /** Without the gradient disc. */
  noBackground?: boolean;
  /** Uses only the emoji picture that ships with the app, and loads no larger one. */
  useLocalEmojiAssets?: boolean;
};

type CoreGroupAvatarProps = Omit<GroupEmojiAvatarProps, "emoji"> & {
  /** A game, whose logo stands for the group. */
  appId?: number | null;
  emoji?: string | null;
};

const circle = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const GroupAppAvatar = ({ appId, size }: { appId: number; size: number }) => {
  const folder = useTypedSelector(({ entities }) => entities.allApps.get(appId)?.imageFolderSlug);
  return (
    <CachedImage uri={nerroUrlFromSlug(`img/apps/${folder ?? ""}/logo_color.png`)} style={circle(size)} />
  );
};

type RemoteEmojiProps = { uri: string; style: ImageStyle; local: ReactNode };

/** The larger picture from the network. `local` is shown until it has loaded. */
const RemoteEmoji = ({ uri, style, local }: RemoteEmojiProps) => {
  const [isLoaded, setIsLoaded] = useState(false);
  return (
    <>
      {!isLoaded && local}
      <CachedImage uri={uri} onSettled={setIsLoaded} style={style} />
    </>
  );
};

/** An emoji fills its square picture, so it must be this much smaller than the disc to fit into the circle. */
const SHARE_OF_DISC = 0.66;

const GroupEmojiAvatar = ({ emoji, size, noBackground, useLocalEmojiAssets }: GroupEmojiAvatarProps) => {
  const unified = emojiToUnifiedMap.get(emoji);
  const localSource = unified ? getLocalEmojiSource(unified) : null;
  const uri = getEmojiUrl(emoji, size * Math.min(PixelRatio.get(), 2) <= 120 ? 120 : 360);

  const width = noBackground ? size : size * SHARE_OF_DISC;
  const style: ImageStyle = { position: "absolute", width, height: width };
  const local = localSource && <Image source={localSource} style={style} />;
  const isLocalEnough = useLocalEmojiAssets && local;
  const content =
    uri && !isLocalEnough ? <RemoteEmoji key={uri} uri={uri} style={style} local={local} /> : local;

  const disc = [styles.disc, circle(size)];
  if (noBackground) return <View style={disc}>{content}</View>;
  return (
    <GradientView gradient={palette.gradientNightshade} style={[disc, styles.clipped]}>
      {content}
    </GradientView>
  );
};

export const CoreGroupAvatar = memo(function CoreGroupAvatar({
  appId,
  emoji,
  size,
  ...look
}: CoreGroupAvatarProps) {
  if (appId) return <GroupAppAvatar appId={appId} size={size} />;
  if (emoji) return <GroupEmojiAvatar {...look} emoji={emoji} size={size} />;
  return <PlioAvatar size={size} />;
});

const styles = StyleSheet.create({
  disc: { alignItems: "center", justifyContent: "center" },
  clipped: { overflow: "hidden" },
});
