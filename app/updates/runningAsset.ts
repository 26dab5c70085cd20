import * as Updates from "expo-updates";

const { launchAsset } = Updates.manifest as { launchAsset?: { url?: string } };

/** Whether the running scripts came with the installation, or else from which address. */
export const runningAsset = { isEmbedded: Updates.isEmbeddedLaunch, url: launchAsset?.url };
