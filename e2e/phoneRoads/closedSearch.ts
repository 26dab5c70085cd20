import { comesUp, enterBoth, findTeammate, type PhoneRoad } from "../phoneSteps";

export const closedSearch: PhoneRoad = {
  name: "who closes the app while a teammate is looked for meets nobody, and the others go on looking",
  walk: async (phones) => {
    const { mia, theo } = phones;
    await enterBoth(phones);
    await findTeammate(theo);
    await theo.see("You spent 1 gem. We’ll return it if you don’t find a match!");
    theo.putAway();
    theo.restartUnseen();
    await findTeammate(mia);
    if (await comesUp(mia, "Leave Room", 3))
      throw new Error("Mia is brought into a room with an app that is closed");
    await mia.see("Searching for Teammates...");
  },
};
