import { enterBoth, findTeammate, type PhoneRoad } from "../phoneSteps";

export const matching: PhoneRoad = {
  name: "two strangers look for a teammate, and pay once they hear each other",
  walk: async (phones) => {
    const { mia, theo } = phones;
    await enterBoth(phones);
    for (const phone of [mia, theo]) await findTeammate(phone);
    for (const phone of [mia, theo]) await phone.untilAsked("PurchaseMatching");
    if (theo.isRinging()) throw new Error("The iPhone rings for a teammate who is there already");
    await mia.press("Leave Room");
    await mia.see("Are you sure you want to leave this room?");
    await mia.press("Leave Room");
    for (const phone of [mia, theo]) {
      await phone.press("Skip");
      // The user got 75 gems during the onboarding, and has paid one.
      await phone.see("74");
    }
  },
};
