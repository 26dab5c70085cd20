/*
 * Derives the snapshot's type from the machine itself, so it follows each change to the states or
 * the context.
 */
import type { SnapshotFrom } from "xstate";
import type { userRoomMachine } from "./userRoomMachine";

export type UserRoomSnapshot = SnapshotFrom<typeof userRoomMachine>;
