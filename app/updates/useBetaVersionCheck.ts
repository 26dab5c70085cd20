import { useEffect } from "react";
import { createAlert } from "@/alerts/createAlert";
import { getHost, httpAddress, version, WENDLE_CONFIG } from "@/config/stage";
import { platform } from "@/platform/platform";
import { skipTr } from "@/translation/tr";
import { getVersionNameFromManifest } from "./versionName";

/** Major and minor number, padded so that they can be compared as texts. */
const sortableParts = (versionText: string) => {
  const [major = "", minor = ""] = versionText.split(".");
  return [major.padStart(4, "0"), minor.padStart(4, "0")] as const;
};

export const isNewerNativeVersion = (candidate: string, current = version): boolean => {
  const [major, minor] = sortableParts(candidate);
  const [currentMajor, currentMinor] = sortableParts(current);
  return major > currentMajor || (major === currentMajor && minor > currentMinor);
};

const checkBetaVersion = async () => {
  const answer = await fetch(httpAddress(getHost("updates"), `/${platform.OS}-native.json`));
  // An error answer is a JSON record too, but its fields are not versions.
  if (!answer.ok) return;
  const nativeVersions = Object.keys(await answer.json());
  const versionName = getVersionNameFromManifest();

  const messages: string[] = [];
  if (nativeVersions.some((candidate) => isNewerNativeVersion(candidate)))
    messages.push("Newer native version is available!");
  if (versionName !== "beta" && versionName !== "bundled") messages.push(`Running version: ${versionName}`);
  if (messages.length > 0) createAlert({ mode: "SUCCESS", body: skipTr(messages.join(" ")) });
};

/** Tells testers of the beta, once, if they do not run its newest version. */
export const useBetaVersionCheck = () => {
  useEffect(() => {
    if (WENDLE_CONFIG.APP_STAGE === "BETA") checkBetaVersion().catch(() => undefined);
  }, []);
};
