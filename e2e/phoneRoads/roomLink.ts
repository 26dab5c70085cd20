import { becomeFriends, comesTrue, enterBoth, shareRoom, type PhoneRoad } from "../phoneSteps";

export const roomLink: PhoneRoad = {
  name: "whoever sends a room's link by another app is there when the friend comes",
  walk: async (phones) => {
    const { mia, theo } = phones;
    await enterBoth(phones);
    await becomeFriends(phones);
    await theo.press("Back");
    await theo.press("Games");
    const link = await shareRoom(theo);
    await comesTrue(theo.soundsInRoom);
    theo.putAway();
    theo.fallAsleep();
    mia.followLink(link);
    await mia.press("Enable Mic and Join Room");
    const isTold = () => theo.readNotifications().some(({ title }) => title === "Mia joined the room 😎");
    if (!(await comesTrue(isTold))) throw new Error("The iPhone sleeps while its owner waits for a friend");
  },
};
