/*
 * Leads both guests at once through the tabs, the interest search and the settings, then restarts
 * the app and looks for the profile again.
 */
import type { Phone } from "../headlessPhone/openPhone";
import { enterBoth, type PhoneRoad } from "../phoneSteps";

export const tabs: PhoneRoad = {
  name: "guests see every tab, search, open Settings, and are still there when the app starts again",
  walk: async (phones) => {
    await enterBoth(phones);
    const look = async (phone: Phone) => {
      await phone.press("Rooms");
      await phone.see("No rooms yet");
      await phone.press("Friends");
      await phone.see("Invite some friends!");
      await phone.press("Profile");
      await phone.press("Add your interests!");
      await phone.type("paint", "Search");
      await phone.seeNoMore("Podcasts");
      await phone.press("Cancel");
      await phone.press("Back");
      await phone.press("Settings");
      await phone.see("Log out");
      // Nothing is signed up again after this restart. Pressing "Profile" straight away works if
      // the app still knows the guest.
      phone.restart();
      await phone.press("Profile");
      await phone.see("Scan");
    };
    await Promise.all([look(phones.mia), look(phones.theo)]);
  },
};
