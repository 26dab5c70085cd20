import type { Avatar } from "@/referenceData/avatar";
import { getHost, httpAddress, zobleHost } from "@/config/stage";
import { isNotNull } from "@/utils/isNotNull";

/** Raise it when the art changes: phones keep each picture by its address, and would go on showing the old ones. */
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

/** The address of the whole avatar as one picture, drawn by the server. */
export const avatarUrl = (avatar: Avatar): string =>
  httpAddress(zobleHost, `/${avatarUri(avatar.filter(isNotNull), { format: "jpg" })}`);
