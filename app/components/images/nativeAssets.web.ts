import { Asset } from "expo-asset";
import type { NativeAsset, NativeAssetName } from "./nativeAssets";
import { packagedFiles } from "./packagedFiles.web";

/** A browser has no app package: the same names lead to the addresses of the same files. */
export const nativeAssets = Object.fromEntries(
  Object.entries(packagedFiles).map(([name, file]) => [name, { uri: Asset.fromModule(file).uri }]),
) as Record<NativeAssetName, NativeAsset>;
