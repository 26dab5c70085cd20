import { becomeFriends, comesTrue, enterBoth, write, type PhoneRoad } from "../phoneSteps";

export const notifications: PhoneRoad = {
  name: "an Android phone in a pocket shows what was written, and rings for as long as a friend calls",
  walk: async (phones) => {
    const { mia, theo } = phones;
    await enterBoth(phones);
    await becomeFriends(phones);
    await mia.press("Back");
    mia.putAway();
    const waitFor = async (what: string, isThere: () => boolean) => {
      if (!(await comesTrue(isThere, 10))) throw new Error(`The phone shows no ${what}`);
    };
    const text = "I <3 you";
    await write(theo, text);
    await waitFor("message", () => mia.readNotifications().some(({ lines }) => lines.includes(text)));

    mia.conditions.refusesServices = true;
    await theo.press("Start Voice Chat");
    const isRinging = () => mia.readNotifications().some(({ sound }) => sound?.includes("ringtone"));
    await waitFor("call", isRinging);
    await waitFor("app over its lock screen", mia.isOverLockScreen);
    await theo.press("Leave Room");
    await theo.see("Are you sure you want to leave this room?");
    await theo.press("Leave Room");
    await waitFor("end of the call", () => !isRinging() && !mia.isOverLockScreen());
  },
};
