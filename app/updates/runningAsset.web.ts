import { runningUpdate } from "@/platform/appUpdates";

/** A page always runs the scripts of its own server, so an update has no address. */
export const runningAsset: { isEmbedded: boolean; url?: string } = { isEmbedded: runningUpdate.id === null };
