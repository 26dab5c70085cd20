import { becomeFriends, comesTrue, enterBoth, leaveRoom, write, type PhoneRoad } from "../phoneSteps";

export const notifications: PhoneRoad = {
  name: "an Android phone in a pocket shows what was written, and rings for as long as a friend calls, also for a closed app",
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
    await leaveRoom(theo);
    await waitFor("end of the call", () => !isRinging() && !mia.isOverLockScreen());

    mia.restartUnseen();
    await theo.press("Start Voice Chat");
    await mia.pressNotification("Answer");
    await mia.see("Leave Room");
    await waitFor("room", () => mia.readNotifications().some(({ lines }) => lines.includes("In room")));
  },
};
