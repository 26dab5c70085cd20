/*
 * Joins the platform and the phone's unique id, which is kept once it is not empty.
 */
import { getUniqueId } from "@/platform/deviceFacts";
import { platform } from "@/platform/platform";

let uniqueId = "";

export const getDeviceId = (): string => {
  uniqueId ||= getUniqueId();
  return `PLIO-${platform.OS === "ios" ? "IOS" : "ANDROID"}-${uniqueId}`;
};
