import type { Avatar } from "@/referenceData/avatar";
import { getHost, httpAddress, zobleHost } from "@/config/stage";
import { isNotNull } from "@/utils/isNotNull";

/** Goes up when the art changes, so that no phone shows what it has kept of the old. */
export const avatarAssetsVersion = 3;

const webAppHost = getHost("app");

/** The address of one layer or background. */
export const avatarAssetUrl = (file: string): string => {
  const isWide = file.includes("background-") && file.includes("-full");
  const [name, size] = isWide ? [file.replace(".png", ".jpg"), "1200x600"] : [file, "600x600"];
  return httpAddress(webAppHost, `/avatar/${name}?size=${size}&v=${avatarAssetsVersion}`);
};

export const avatarUri = (ids: readonly number[], { format }: { format: string }): string =>
  `avatar/${ids.join("-")}.${format}?v=${avatarAssetsVersion}`;

/** The address of the whole person in one picture, which the server draws. */
export const avatarUrl = (avatar: Avatar): string =>
  httpAddress(zobleHost, `/${avatarUri(avatar.filter(isNotNull), { format: "jpg" })}`);
