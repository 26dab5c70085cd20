import { setTimeout as wait } from "node:timers/promises";
import { becomeFriends, comesTrue, enterBoth, leaveRoom, type PhoneRoad } from "../phoneSteps";

export const sleepingPhone: PhoneRoad = {
  name: "an iPhone that sleeps tells of a quick decline, rings on for the call after one that nobody saw, and shows the room",
  walk: async (phones) => {
    const { mia, theo } = phones;
    await enterBoth(phones);
    await becomeFriends(phones);
    theo.restartUnseen();
    await theo.untilAsked("updatePushTokens");
    await mia.press("Start Voice Chat");
    await comesTrue(theo.isRinging);
    await theo.endCall();
    theo.fallAsleep();
    await mia.see("End Room?");
    await mia.press("Leave Room");
    await mia.seeNoMore("Leave Room");

    theo.conditions.hasFocus = true;
    await mia.press("Start Voice Chat");
    await wait(1000);
    theo.fallAsleep(true);
    await leaveRoom(mia);
    theo.conditions.hasFocus = false;
    await mia.press("Start Voice Chat");
    if (!(await comesTrue(theo.isRinging))) throw new Error("The iPhone does not ring for the next call");
    await wait(1500);
    if (!theo.isRinging()) throw new Error("The iPhone has stopped ringing, and the friend still calls");
    await theo.answerCall();
    await theo.see("Leave Room");
  },
};
