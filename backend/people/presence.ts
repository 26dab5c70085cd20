/** Who is online right now, judged by open sockets, heartbeats and rooms. Not kept across restarts. */
import type { OnlineStatus } from "../state/model";
import type { Store } from "../state/store";
import { getResidentStatus } from "./residents";

const MINUTE = 60_000;
/** A little more than the 30 s between two heartbeats. */
const HEARTBEAT_GRACE = 45_000;
const AWAY_FOR = 5 * MINUTE;
const INACTIVE_AFTER = 30 * 24 * 60 * MINUTE;

type Sign = { isActive: boolean; seenAt: number };

export type Presence = {
  /** Returns whether the app was restarted since its last heartbeat. */
  sawHeartbeat: (userId: number, appState: string, appSession?: string) => boolean;
  /** Time of the first heartbeat since the app's start, in milliseconds; 0 if there was none. */
  getAppStart: (userId: number) => number;
  /**
   * Counts the socket that a phone keeps open while the app is in front or searches for a teammate. Call the returned
   * function when the socket closes: with true if the phone closed it, not if the phone sleeps or is offline.
   */
  holdSocket: (userId: number) => (hasHungUp?: boolean) => void;
  /** Milliseconds since the phone closed its socket itself, as it does when the app is closed; otherwise 0. */
  getAbsence: (userId: number) => number;
  getStatus: (userId: number) => OnlineStatus;
};

export const createPresence = (store: Store): Presence => {
  const signs = new Map<number, Sign>();
  const sockets = new Map<number, number>();
  const hungUpAt = new Map<number, number>();
  /** From the latest heartbeat of each user: the app's session, and since when it runs. */
  const apps = new Map<number, { session: string; since: number }>();

  const countSocket = (userId: number, change: 1 | -1) =>
    sockets.set(userId, (sockets.get(userId) ?? 0) + change);

  const isInRoom = (userId: number) =>
    store.state.roomUserStatuses.some(
      (stay) =>
        stay.userId === userId &&
        stay.status === "IN_ROOM" &&
        store.state.rooms.some((room) => room.id === stay.roomId && !room.endedAt),
    );

  const isSearching = (userId: number) =>
    store.state.matchSearches.some((search) => search.userId === userId && !search.matchedAt);

  return {
    sawHeartbeat: (userId, appState, session = "") => {
      signs.set(userId, { isActive: appState === "active", seenAt: Date.now() });
      const known = apps.get(userId);
      const since = known?.session === session ? known.since : Date.now();
      apps.set(userId, { session, since });
      return known !== undefined && known.session !== session;
    },
    getAppStart: (userId) => apps.get(userId)?.since ?? 0,
    holdSocket: (userId) => {
      countSocket(userId, 1);
      hungUpAt.delete(userId);
      return (hasHungUp) => {
        countSocket(userId, -1);
        if (hasHungUp && !sockets.get(userId)) hungUpAt.set(userId, Date.now());
        signs.set(userId, { isActive: false, seenAt: Date.now() });
      };
    },
    getAbsence: (userId) => {
      const now = Date.now();
      return now - (hungUpAt.get(userId) ?? now);
    },
    getStatus: (userId) => {
      const user = store.state.users.find(({ id }) => id === userId);
      if (!user) return "INACTIVE";
      if (user.isResident) return getResidentStatus(userId);
      const sign = signs.get(userId);
      const age = sign ? Date.now() - sign.seenAt : Infinity;
      if (user.activeDeviceId) {
        if (isInRoom(userId)) return "ROOM";
        if (isSearching(userId) && (sockets.get(userId) || age < AWAY_FOR)) return "MATCHING_IN_PROGRESS";
        if (sockets.get(userId) || (sign?.isActive && age < HEARTBEAT_GRACE)) return "LOBBY";
        if (age < AWAY_FOR) return "AWAY";
      }
      return Date.now() - Date.parse(user.lastSeenAt) < INACTIVE_AFTER ? "OFFLINE" : "INACTIVE";
    },
  };
};
