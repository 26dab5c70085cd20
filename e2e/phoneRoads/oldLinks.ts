import { setTimeout as wait } from "node:timers/promises";
import { comesUp, enterBoth, leaveRoom, openRoom, shareFriendLink, type PhoneRoad } from "../phoneSteps";

export const oldLinks: PhoneRoad = {
  name: "a link is followed once, also by an app that was closed in a room: no removed friend comes back by it",
  walk: async (phones) => {
    const { mia, theo } = phones;
    await enterBoth(phones);
    const link = await shareFriendLink(theo);
    await openRoom(mia);
    await mia.see("Leave Room");
    mia.swipeAway();
    await wait(100);
    mia.followLink(link);
    await mia.see("Added Theo! Play together 🎮");
    await leaveRoom(mia);
    await mia.press("Friends");
    await mia.press("Theo");
    await mia.see("Start Voice Chat");
    await mia.press("Theo");
    await mia.see("Block and Report");
    await mia.press("Friends");
    await mia.press("Remove Friend");
    await mia.see("Add Friend");

    // `reload` is a restart after an update, `restart` one from the list of recent apps.
    for (const startAgain of [mia.reload, mia.restart]) {
      startAgain();
      await mia.see("Invite some friends!");
      if (await comesUp(mia, "Start Voice Chat", 1)) throw new Error("An old link was followed again");
    }
  },
};
