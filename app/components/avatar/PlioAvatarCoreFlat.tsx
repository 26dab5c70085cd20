import { useMemo } from "react";
import type { Avatar } from "@/referenceData/avatar";
import { WENDLE_CONFIG } from "@/config/stage";
import { avatarUrl } from "./avatarAddresses";
import type { AvatarFrameProps } from "./AvatarFrame";
import { AvatarLayers } from "./AvatarLayers";

type PlioAvatarCoreFlatProps = AvatarFrameProps & { avatar: Avatar; useFullBackground?: boolean };

/** One picture drawn by the server: for lists, where dozens of layered avatars would be slow. */
export const PlioAvatarCoreFlat = ({ avatar, useFullBackground, ...frame }: PlioAvatarCoreFlatProps) => {
  if (useFullBackground && WENDLE_CONFIG.APP_STAGE !== "LIVE")
    throw new Error("useFullBackground is not supported for flat avatars");
  const addresses = useMemo(() => [avatarUrl(avatar)], [avatar]);
  return <AvatarLayers {...frame} addresses={addresses} />;
};
