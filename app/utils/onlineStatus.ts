/** The online statuses of friends and groupmates, as the server sends them: their order and their meaning. */
export const onlineStatusSortOrder: Readonly<Record<string, number>> = {
  LOBBY: 0,
  MATCHING_IN_PROGRESS: 1,
  ROOM: 2,
  AWAY: 3,
  OFFLINE: 5,
  INACTIVE: 6,
};

const ONLINE = new Set(["LOBBY", "MATCHING_IN_PROGRESS", "ROOM", "AWAY"]);
/** Who is matching or in a room already cannot be rung; who is offline can. */
const CALLABLE = new Set(["LOBBY", "AWAY", "OFFLINE"]);

export const isFriendOnline = (status: string | null | undefined) => ONLINE.has(status ?? "");
export const canCallFriend = (status: string | null | undefined) => CALLABLE.has(status ?? "");
