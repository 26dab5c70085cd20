import { wendleVersion } from "@/config/stage";

/** The slices of the central state that are stored on the device. */
export const persistedKeys = ["persistedAcrossUpdates", "entities", "onboarding", "permissions"] as const;

/** For example "4.55.1" becomes 45501. */
export const getVersionInt = (version: string) =>
  Number(
    version
      .split(".")
      .map((part) => part.padStart(2, "0"))
      .join(""),
  );

export const persistedVersion = getVersionInt(wendleVersion);
