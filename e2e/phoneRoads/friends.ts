import { becomeFriends, endCall, enterBoth, write, type PhoneRoad } from "../phoneSteps";

export const friends: PhoneRoad = {
  name: "two friends write to each other, and each rings the other",
  walk: async (phones) => {
    const { mia, theo } = phones;
    await enterBoth(phones);
    await becomeFriends(phones);
    await write(theo, "There you are");
    await mia.see("There you are");

    await mia.press("Start Voice Chat");
    await theo.press("Answer");
    await theo.see("Leave Room");
    for (const phone of [mia, theo]) {
      await phone.press("People and settings");
      await phone.see("Unlock Room?");
    }
    await endCall(mia, theo);

    await theo.press("Mia");
    await theo.press("Start Voice Chat");
    await mia.press("Answer");
    await mia.see("Leave Room");
    await endCall(mia, theo);
  },
};
