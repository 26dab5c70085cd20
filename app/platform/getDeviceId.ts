import { getUniqueId } from "./deviceFacts";
import { platform } from "./platform";

let uniqueId = "";

export const getDeviceId = (): string => {
  uniqueId ||= getUniqueId();
  return `PLIO-${platform.OS === "ios" ? "IOS" : "ANDROID"}-${uniqueId}`;
};
