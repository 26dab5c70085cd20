import { useMemo } from "react";
import type { Avatar } from "@/referenceData/avatar";
import { WENDLE_CONFIG } from "@/config/stage";
import { avatarUrl } from "./avatarAddresses";
import type { AvatarFrameProps } from "./AvatarFrame";
import { AvatarLayers } from "./AvatarLayers";

type PlioAvatarCoreFlatProps = AvatarFrameProps & { avatar: Avatar; useFullBackground?: boolean };

/** The one picture that the server draws: for lists, where people come by the dozen. */
export const PlioAvatarCoreFlat = ({ avatar, useFullBackground, ...frame }: PlioAvatarCoreFlatProps) => {
  if (useFullBackground && WENDLE_CONFIG.APP_STAGE !== "LIVE")
    throw new Error("useFullBackground is not supported for flat avatars");
  const addresses = useMemo(() => [avatarUrl(avatar)], [avatar]);
  return <AvatarLayers {...frame} addresses={addresses} />;
};
