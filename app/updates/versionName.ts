import { platform } from "@/platform/platform";
import { runningAsset } from "./runningAsset";

/** A short name for the running scripts: "bundled", "beta" or their update group, such as "pull/812". */
export const getVersionNameFromManifest = (): string => {
  if (platform.OS === "ios" || runningAsset.isEmbedded) return "bundled";
  if (!runningAsset.url) return "unknown";
  const [group = "", build = ""] = runningAsset.url.split("/").slice(3);
  return /^\d+\.\d+\.x$/.test(group) ? "beta" : `${group}/${build}`;
};
