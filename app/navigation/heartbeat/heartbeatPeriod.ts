/**
 * The pause between two heartbeats in milliseconds, thus 30 seconds.
 */
export const HEARTBEAT_PERIOD = 30_000;
