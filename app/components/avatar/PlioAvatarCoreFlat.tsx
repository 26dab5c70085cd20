import { useMemo } from "react";
import { WENDLE_CONFIG } from "@/config/stage";
import { avatarUrl } from "./avatarAddresses";
import type { Avatar } from "./avatarAssets";
import type { AvatarFrameProps } from "./AvatarFrame";
import { AvatarPictures } from "./AvatarPictures";

type PlioAvatarCoreFlatProps = AvatarFrameProps & { avatar: Avatar; useFullBackground?: boolean };

/** The one picture that the server draws: for lists, where people come by the dozen. */
export const PlioAvatarCoreFlat = ({ avatar, useFullBackground, ...frame }: PlioAvatarCoreFlatProps) => {
  if (useFullBackground && WENDLE_CONFIG.APP_STAGE !== "LIVE")
    throw new Error("useFullBackground is not supported for flat avatars");
  const addresses = useMemo(() => [avatarUrl(avatar)], [avatar]);
  return <AvatarPictures {...frame} addresses={addresses} />;
};
