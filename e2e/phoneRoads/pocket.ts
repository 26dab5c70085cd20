import { becomeFriends, enterBoth, type PhoneRoad } from "../phoneSteps";

export const pocket: PhoneRoad = {
  name: "an iPhone rings in a pocket, and its own call screen answers and ends the call",
  walk: async (phones) => {
    const { mia, theo } = phones;
    await enterBoth(phones);
    await becomeFriends(phones);
    theo.putAway();
    await mia.press("Start Voice Chat");
    await theo.answerCall();
    await theo.see("Leave Room");
    await theo.endCall();
    await theo.seeNoMore("Leave Room");
    await mia.see("End Room?");
  },
};
