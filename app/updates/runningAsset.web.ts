import { runningUpdate } from "@/platform/appUpdates";

/** A page runs the scripts of its own server; which update they stand for is known, not where it lay. */
export const runningAsset: { isEmbedded: boolean; url?: string } = { isEmbedded: runningUpdate.id === null };
