/*
 * Gives a guest a stored refusal of the microphone, follows the app's own way to allow it, and
 * expects the room to open on the second try.
 */
import type { Road } from "../phones";
import { button, enterAsGuest } from "../steps";

export const refusedMic: Road = {
  name: "whoever has refused the microphone is told why no room opens, and can allow it",
  walk: async ({ a: phone }) => {
    await enterAsGuest(phone);
    // Written before the reload, so that the app starts with the refusal already in place.
    await phone.evaluate(`localStorage.setItem("microphonePermission", "blocked")`);
    await phone.goto(phone.url());
    await phone.getByRole("tab", { name: "Profile" }).waitFor();

    const play = () => phone.getByText("Play", { exact: true }).first().click();
    await play();
    await button(phone, "Go To Settings").click();
    await phone.getByText("Turn microphone on").click();
    await phone.getByText("Done", { exact: true }).filter({ visible: true }).last().click();
    await play();
    await button(phone, "Leave Room").waitFor();
  },
};
