import { Image } from "react-native";
import { CachedImage } from "@/components/images/CachedImage";
import type { GameEndedContent } from "./getGameEndedContent";

type EndIconProps = { icon: GameEndedContent["icon"]; size: number; avatarSize: number };

/** A picture of the winner, or an icon for the result. */
export const EndIcon = ({ icon, size, avatarSize }: EndIconProps) =>
  "avatarUrl" in icon ? (
    <CachedImage
      uri={icon.avatarUrl}
      style={{ width: avatarSize, height: avatarSize, borderRadius: avatarSize / 2 }}
    />
  ) : (
    <Image source={icon} style={{ width: size, height: size }} />
  );
