/** Chooses and sorts the rooms for the rooms tab. */
import type { RoomHistoryFragment } from "@/graphql/documents.generated";
import type { JoinableRoom } from "./useJoinableRoomsQuery";

export type RoomFilter = "all" | "missed" | "joined";
export type ListedRoom = RoomHistoryFragment & Partial<Pick<JoinableRoom, "joinableThroughFriendIds">>;
type Sources = { joinable: Map<number, JoinableRoom>; history: RoomHistoryFragment[] };

/** Rooms of friends come first. A room that is also in the user's history is only listed there. */
export const mergeRooms = ({ joinable, history }: Sources): ListedRoom[] => {
  const own = new Set(history.map(({ id }) => id));
  const others = [...joinable.values()].filter(({ id }) => !own.has(id));
  return [...others.toSorted((a, b) => b.id - a.id), ...history];
};

export const countLiveRooms = (rooms: Sources) => mergeRooms(rooms).filter(({ endedAt }) => !endedAt).length;

export const hasLeft = ({ users }: Pick<RoomHistoryFragment, "users">, ownId: number | null) =>
  users.nodes.some(({ userId, status }) => userId === ownId && status === "GONE_LEFT");

export const filterRooms = (rooms: ListedRoom[], filter: RoomFilter, ownId: number | null) =>
  filter === "all"
    ? rooms
    : rooms.filter((room) => room.endedAt && hasLeft(room, ownId) === (filter === "joined"));

/** Not for a room in which the user was alone. */
export const shouldShowPlayAgain = (
  room: Pick<RoomHistoryFragment, "endedAt" | "users"> | undefined,
  ownId: number | null,
): boolean => {
  if (!room?.endedAt || !ownId) return false;
  const { nodes } = room.users;
  return !(nodes.length === 1 && nodes[0]!.userId === ownId);
};
