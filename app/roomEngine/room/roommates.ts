/** Functions of the room machine for its roommates. */
import { isLive, type RoommateActor } from "../roommate/connectionStatus";
import type { NamedRoommate } from "../dependencies/notificationHandler";
import type { RoommateEvent, RingType } from "../roommate/roommateTypes";
import { RoomJoinType, type AddedRoommate, type ReadyRoommate, type RoomContext } from "./roomTypes";

/** In ascending order of id, without people who have left. */
export const liveRoommates = ({ roommates }: Pick<RoomContext, "roommates">): RoommateActor[] =>
  Object.values(roommates).filter(isLive);

/** False while the phones of all others are still ringing: then there is no link that could break. */
export const hasLinks = (context: RoomContext): boolean =>
  liveRoommates(context).some((roommate) => roommate.getSnapshot().context.connectionInfo !== undefined);

/** Does nothing if the roommate has left. */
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

/** Always with an avatar, even an empty one, so that the alert has a picture. */
export const namePlayer = (context: RoomContext, roommateId: number | null): NamedRoommate | undefined => {
  const roommate = getNamedRoommate(context, roommateId);
  return roommate && { ...roommate, avatar: roommate.avatar ?? [] };
};

type Arrival = AddedRoommate | ReadyRoommate;
export type RingTypeRule = (room: RoomContext, arrival: Arrival) => RingType;

/** Before the user has entered, all roommates belong to the call, if there was one. */
export const ringTypeOutsideRoom: RingTypeRule = ({ joinType }, arrival) => {
  if (joinType === RoomJoinType.INCOMING_CALL_BACKGROUND) return "INCOMING-BACKGROUND";
  if (joinType === RoomJoinType.INCOMING_CALL_FOREGROUND) return "INCOMING-FOREGROUND";
  return "ringType" in arrival ? arrival.ringType : "NONE";
};

export const ringTypeInRoom: RingTypeRule = (_room, arrival) => {
  if ("ringType" in arrival) return arrival.ringType;
  return arrival.source?.startsWith("RING") ? "ROOMMATE-OUTGOING" : "NONE";
};
