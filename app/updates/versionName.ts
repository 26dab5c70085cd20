import { platform } from "@/platform/platform";
import { runningAsset } from "./runningAsset";

/** A short name for the version of the scripts that runs: "bundled", "beta" or the group it was made for. */
export const getVersionNameFromManifest = (): string => {
  if (platform.OS === "ios" || runningAsset.isEmbedded) return "bundled";
  if (!runningAsset.url) return "unknown";
  const [group = "", build = ""] = runningAsset.url.split("/").slice(3);
  return /^\d+\.\d+\.x$/.test(group) ? "beta" : `${group}/${build}`;
};
