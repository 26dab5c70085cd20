/*
 * Turns the roommate machines of a room into plain records for code outside the engine. Each
 * record is a copy of the moment, read from the roommate's snapshot, so it must be extracted again
 * after a change. Roommates that are not live, or that lack an id or a name, are left out.
 */
import type { Avatar } from "@/referenceData/avatar";
import {
  getTopLevelConnectionStatus,
  isLive,
  type RoommateConnectionStatus,
} from "../roommate/connectionStatus";
import type { RoomContext } from "../room/roomTypes";
import type { RoomActor } from "./userRoomTypes";

/** A roommate, for the rest of the app. */
export type RoommateInfo = {
  roommateId: number;
  displayName: string;
  avatar?: Avatar;
  connectionStatus: RoommateConnectionStatus;
  playerId: number | null;
  roommateMuted: boolean | null;
};

export const extractRoommatesFromRoomContext = ({
  roommates,
}: Pick<RoomContext, "roommates">): RoommateInfo[] =>
  Object.values(roommates)
    .filter(isLive)
    .map((roommate) => {
      // A `playerId` of 0 also becomes null in the result, because of the `||` below.
      const { roommateId, displayName, avatar, playerId, roommateMuted } = roommate.getSnapshot().context;
      return {
        roommateId,
        displayName,
        avatar,
        connectionStatus: getTopLevelConnectionStatus(roommate),
        playerId: playerId || null,
        roommateMuted,
      };
    })
    .filter(({ roommateId, displayName }) => roommateId != null && displayName != null);

/**
 * Without a room the list is empty. A room that has ended is still read, from its last snapshot.
 */
export const extractRoommateInfoWithStatusFromRoomActor = (roomActor?: RoomActor): RoommateInfo[] =>
  roomActor ? extractRoommatesFromRoomContext(roomActor.getSnapshot().context) : [];
