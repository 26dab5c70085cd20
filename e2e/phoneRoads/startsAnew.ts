/*
 * Mia leaves a room, moves to a new phone and has to sign up again, while Theo restarts on a
 * sealed phone and keeps his account. Each half touches one phone, so both run at once.
 */
import { setTimeout as wait } from "node:timers/promises";
import { enterAsGuest, enterBoth, leaveRoom, openRoom, type PhoneRoad } from "../phoneSteps";

export const startsAnew: PhoneRoad = {
  name: "a new phone asks for the microphone again, and one that nobody has unlocked yet keeps its owner",
  walk: async (phones) => {
    const { mia, theo } = phones;
    await enterBoth(phones);

    const moveToNewPhone = async () => {
      await openRoom(mia);
      await leaveRoom(mia);
      mia.moveToNewPhone();
      await enterAsGuest(mia, "Mia");
      await openRoom(mia);
      await mia.see("Leave Room");
    };
    const unlockLate = async () => {
      theo.conditions.isSealed = true;
      theo.restartUnseen();
      await wait(1000);
      theo.conditions.isSealed = false;
      theo.comeBack();
      // Theo repeats no sign-up step here, so reaching this text means that his account outlived
      // the sealed start.
      await theo.see("Find a Teammate");
    };
    await Promise.all([moveToNewPhone(), unlockLate()]);
  },
};
