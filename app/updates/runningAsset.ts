import * as Updates from "expo-updates";

const { launchAsset } = Updates.manifest as { launchAsset?: { url?: string } };

/** The scripts that run now: those of the installation, or downloaded from this address. */
export const runningAsset = { isEmbedded: Updates.isEmbeddedLaunch, url: launchAsset?.url };
