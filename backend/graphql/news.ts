/** Looks once a second for matches, friends' new statuses and finished quests, and tells the phones. */
import type { Parts } from "../parts";
import { createFriendNews } from "./friendNews";
import { matchSearchers } from "./matching";
import { announceRewards } from "./quests";

const EVERY = 1000;

/** Returns a function that stops it. */
export const startNews = (parts: Parts) => {
  const tellOfFriends = createFriendNews(parts);
  const timer = setInterval(() => {
    matchSearchers(parts);
    for (const me of parts.store.state.users) {
      if (!me.activeDeviceId || !parts.pushes.isListening(me.id)) continue;
      const context = { parts, me, deviceId: me.activeDeviceId };
      tellOfFriends(context);
      announceRewards(context);
    }
  }, EVERY);
  return () => clearInterval(timer);
};
