import type { PlatformName } from "@/platform/phone.types";
import { platform } from "@/platform/platform";
import { generatedNativeAssets } from "./generatedNativeAssets";

export type NativeAssetName = keyof typeof generatedNativeAssets;
export type NativeAsset = { uri: string };

type PackagedImage = { uri: string; extension: "png" | "jpg" };

/** Android finds a packaged image by its bare name; iOS wants to know when it is no PNG. */
export const packagedImageUri = ({ uri, extension }: PackagedImage, os: PlatformName): string =>
  os === "ios" && extension !== "png" ? `${uri}.${extension}` : uri;

/** Every image that ships inside the app package, as a source for image views. */
export const nativeAssets = Object.fromEntries(
  Object.entries(generatedNativeAssets).map(([name, image]) => [
    name,
    { uri: packagedImageUri(image, platform.OS) },
  ]),
) as Record<NativeAssetName, NativeAsset>;
