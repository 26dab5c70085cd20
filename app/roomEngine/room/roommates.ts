/** The people in a room, as its machine deals with them. */
import { isLive, type RoommateActor } from "../roommate/connectionStatus";
import type { NamedRoommate } from "../dependencies/notificationHandler";
import type { RoommateEvent, RingType } from "../roommate/roommateTypes";
import { RoomJoinType, type AddedRoommate, type ReadyRoommate, type RoomContext } from "./roomTypes";

/** In ascending order of id; who left does not count. */
export const liveRoommates = ({ roommates }: Pick<RoomContext, "roommates">): RoommateActor[] =>
  Object.values(roommates).filter(isLive);

/** Whose phone only rings has no link that could break or come back. */
export const hasLinks = (context: RoomContext): boolean =>
  liveRoommates(context).some((roommate) => roommate.getSnapshot().context.connectionInfo !== undefined);

/** Whoever has left hears nothing any more. */
export const tell = (context: RoomContext, roommateId: number, event: RoommateEvent) => {
  const roommate = context.roommates[roommateId];
  if (isLive(roommate)) roommate.send(event);
};

export const tellAll = (context: RoomContext, event: RoommateEvent) => {
  for (const roommate of liveRoommates(context)) roommate.send(event);
};

export const getNamedRoommate = (
  context: RoomContext,
  roommateId: number | null,
): NamedRoommate | undefined => {
  const roommate = roommateId ? context.roommates[roommateId]?.getSnapshot().context : undefined;
  return (
    roommate && {
      roommateId: roommate.roommateId,
      displayName: roommate.displayName,
      avatar: roommate.avatar,
    }
  );
};

/** An empty avatar still gets a picture beside the news. */
export const namePlayer = (context: RoomContext, roommateId: number | null): NamedRoommate | undefined => {
  const roommate = getNamedRoommate(context, roommateId);
  return roommate && { ...roommate, avatar: roommate.avatar ?? [] };
};

type Arrival = AddedRoommate | ReadyRoommate;
export type RingTypeRule = (room: RoomContext, arrival: Arrival) => RingType;

/** Before the room is entered, everybody is there because of the call, if there was one. */
export const ringTypeOutsideRoom: RingTypeRule = ({ joinType }, arrival) => {
  if (joinType === RoomJoinType.INCOMING_CALL_BACKGROUND) return "INCOMING-BACKGROUND";
  if (joinType === RoomJoinType.INCOMING_CALL_FOREGROUND) return "INCOMING-FOREGROUND";
  return "ringType" in arrival ? arrival.ringType : "NONE";
};

export const ringTypeInRoom: RingTypeRule = (_room, arrival) => {
  if ("ringType" in arrival) return arrival.ringType;
  return arrival.source?.startsWith("RING") ? "ROOMMATE-OUTGOING" : "NONE";
};
