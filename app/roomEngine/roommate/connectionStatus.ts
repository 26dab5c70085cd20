/*
 * Reads the snapshot of a roommate's machine and reduces it to a few simple answers. Nothing is
 * stored, so each answer holds only for the moment of the call.
 */
import type { ActorRefFrom } from "xstate";
import type { roommateMachine } from "./roommateMachine";

export type RoommateActor = ActorRefFrom<typeof roommateMachine>;

/** The state of the link to a roommate, for the rest of the app. */
export type RoommateConnectionStatus =
  "CONNECTED" | "CONNECTING" | "PEER_ENDED" | "RECONNECTING" | "USER_ENDED";

export const isLive = (roommate: RoommateActor | undefined): roommate is RoommateActor =>
  roommate?.getSnapshot().status === "active";

export const isConnected = (roommate: RoommateActor) =>
  roommate.getSnapshot().matches({ VOICE_CHAT_SESSION: { CONNECTION: "CONNECTED" } });

/**
 * A connection that could not be created counts as `PEER_ENDED`. Whatever is left at the end
 * depends on the counter: 0 gives `CONNECTING`, 1 or more `RECONNECTING`.
 */
export const getTopLevelConnectionStatus = (roommate: RoommateActor): RoommateConnectionStatus => {
  const snapshot = roommate.getSnapshot();
  if (snapshot.matches("PEER_ENDED") || snapshot.matches("CONNECTION_FAILED")) return "PEER_ENDED";
  if (snapshot.matches("USER_ENDED")) return "USER_ENDED";
  if (isConnected(roommate)) return "CONNECTED";
  return snapshot.context.reconnectingAttempts > 0 ? "RECONNECTING" : "CONNECTING";
};
