import { hasBeenInside } from "../rooms/rooms";
import type { Room } from "../state/model";
import type { Context } from "./context";
import { countRooms } from "./joinableRooms";

const ROOMS_BEFORE_RATING = 3;
const LONELY_ROOMS_BETWEEN_REMINDERS = 5;

/**
 * Asks once for a rating, after some rooms with company, and to invite friends after several rooms alone. After a
 * match the app itself asks about the other person, who may just have been reported.
 */
export const chooseDialogAfterRoom = (context: Context, room: Room): "RATE_APP" | "INVITE_FRIENDS" | null => {
  const { parts, me } = context;
  const { rooms, notes } = parts.store.state;
  const hadCompany = ({ id }: Room) =>
    parts.rooms.getStays(id).some((stay) => stay.userId !== me.id && hasBeenInside(stay));

  if (room.type === "MATCHING") return null;
  if (hadCompany(room)) {
    const hasRated = notes.some(({ userId, kind }) => userId === me.id && kind === "RATING");
    return countRooms(context, "FRIEND") === ROOMS_BEFORE_RATING && !hasRated ? "RATE_APP" : null;
  }
  const own = new Set(parts.rooms.getStaysOf(me.id).map(({ roomId }) => roomId));
  const lonely = rooms.filter((other) => own.has(other.id) && !hadCompany(other)).length;
  return lonely % LONELY_ROOMS_BETWEEN_REMINDERS === 0 ? "INVITE_FRIENDS" : null;
};
