/*
 * Signs a guest up, loads the app again at the same address and expects the tabs within 15
 * seconds, not the onboarding.
 */
import type { Road } from "../phones";
import { enterAsGuest } from "../steps";

export const guest: Road = {
  name: "a guest from the first start to the tabs, and back in after a reload",
  walk: async ({ a: phone }) => {
    await enterAsGuest(phone);
    await phone.goto(phone.url());
    await phone.getByRole("tab", { name: "Profile" }).waitFor({ timeout: 15_000 });
  },
};
