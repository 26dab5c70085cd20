/** The online statuses that the server sends, in the order of lists. */
export const onlineStatusSortOrder: Readonly<Record<string, number>> = {
  LOBBY: 0,
  MATCHING_IN_PROGRESS: 1,
  ROOM: 2,
  AWAY: 3,
  OFFLINE: 5,
  INACTIVE: 6,
};

const ONLINE = new Set(["LOBBY", "MATCHING_IN_PROGRESS", "ROOM", "AWAY"]);
/** Friends who search for a teammate or are in a room cannot be called, but offline ones can. */
const CALLABLE = new Set(["LOBBY", "AWAY", "OFFLINE"]);

export const isFriendOnline = (status: string | null | undefined) => ONLINE.has(status ?? "");
export const canCallFriend = (status: string | null | undefined) => CALLABLE.has(status ?? "");
