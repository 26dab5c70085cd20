import { platform } from "@/platform/platform";
import { generatedNativeAssets } from "./generatedNativeAssets";
import { packagedImageUri } from "./packagedImageUri";

export type NativeAssetName = keyof typeof generatedNativeAssets;
export type NativeAsset = { uri: string };

/** Every image that ships inside the app package, as a source for image views. */
export const nativeAssets = Object.fromEntries(
  Object.entries(generatedNativeAssets).map(([name, image]) => [
    name,
    { uri: packagedImageUri(image, platform.OS) },
  ]),
) as Record<NativeAssetName, NativeAsset>;
