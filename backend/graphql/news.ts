/** What changes without anybody asking: looked for time and again, for those whose phones are listening. */
import type { Parts } from "../parts";
import { createFriendNews } from "./friendNews";
import { matchSearchers } from "./matching";
import { getQuests } from "./quests";

const EVERY = 1000;

/** Returns what ends it. */
export const startNews = (parts: Parts) => {
  const tellOfFriends = createFriendNews(parts);
  const timer = setInterval(() => {
    matchSearchers(parts);
    for (const me of parts.store.state.users) {
      if (!me.activeDeviceId || !parts.pushes.isListening(me.id)) continue;
      const context = { parts, me, deviceId: me.activeDeviceId };
      tellOfFriends(context);
      getQuests(context);
    }
  }, EVERY);
  return () => clearInterval(timer);
};
