import { comesUp, enterBoth, shareFriendLink, type PhoneRoad } from "../phoneSteps";

export const oldLinks: PhoneRoad = {
  name: "a removed friend does not come back by the link that once opened the app",
  walk: async (phones) => {
    const { mia, theo } = phones;
    await enterBoth(phones);
    mia.restart(await shareFriendLink(theo));
    await mia.see("Start Voice Chat");
    await mia.press("Theo");
    await mia.see("Block and Report");
    await mia.press("Friends");
    await mia.press("Remove Friend");
    await mia.see("Add Friend");

    // After an update, and from the list of recent apps
    for (const startAgain of [mia.reload, mia.restart]) {
      startAgain();
      await mia.see("Invite some friends!");
      if (await comesUp(mia, "Start Voice Chat", 2)) throw new Error("An old link was followed again");
    }
  },
};
