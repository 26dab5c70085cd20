import type { Phone } from "../headlessPhone/openPhone";
import { introduceOneself, tellAge, type PhoneRoad } from "../phoneSteps";

export const lostLine: PhoneRoad = {
  name: "who has no line at first is told so, and gets in later",
  walk: async ({ mia, theo }) => {
    const enterLate = async (phone: Phone) => {
      phone.setOnline(false);
      await tellAge(phone);
      await phone.see("Oops!");
      phone.setOnline(true);
      await phone.press("Try Again");
      await phone.press("Start Playing!");
      await introduceOneself(phone, "Mia");
    };
    await Promise.all([enterLate(mia), enterLate(theo)]);
  },
};
