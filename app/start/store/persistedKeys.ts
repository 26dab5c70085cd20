import { wendleVersion } from "@/config/stage";

/** The slices that outlive the process. Nothing else of the central state is written to the device. */
export const persistedKeys = ["persistedAcrossUpdates", "entities", "onboarding", "permissions"] as const;

/** "4.55.1" is 45501. */
export const getVersionInt = (version: string) =>
  Number(
    version
      .split(".")
      .map((part) => part.padStart(2, "0"))
      .join(""),
  );

export const persistedVersion = getVersionInt(wendleVersion);
