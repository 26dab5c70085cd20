/*
 * Lets two new friends call each other twice, first with both apps open and then with Theo's app
 * closed while Mia rings. `endCall` brings both out of the first room, so that Mia can ring again
 * from the same conversation.
 */
import type { Frame } from "playwright-core";
import type { Road } from "../phones";
import { becomeFriends, button, enterAsGuest, pressInHeader } from "../steps";

/** The app itself asks the last user in a room whether to leave. */
const endCall = async (first: Frame, last: Frame) => {
  await pressInHeader(first, "Leave Room");
  await first.getByText("Are you sure you want to leave this room?").waitFor();
  await button(first, "Leave Room").click();
  await last.getByText("End Room?").waitFor();
  await button(last, "Leave Room").click();
  for (const phone of [first, last]) await button(phone, "Leave Room").waitFor({ state: "hidden" });
};

export const calling: Road = {
  name: "two people become friends by tag, one rings, the other answers, and both leave; a closed app is reached too",
  walk: async ({ page, a: mia, b: theo }) => {
    await enterAsGuest(mia, "Mia");
    await enterAsGuest(theo, "Theo");
    await becomeFriends(mia, theo);

    await pressInHeader(mia, "Start Voice Chat");
    await button(theo, "Answer").click();
    for (const phone of [mia, theo]) await button(phone, "Leave Room").waitFor();

    await endCall(mia, theo);

    // The home screen and the buttons to close the app or answer belong to the phone drawn around
    // the app. They are therefore looked up on the outer page, while `theo` is the app's own frame
    // and serves again once the call is open.
    const theosPhone = page.getByRole("region", { name: "Second phone" });
    await theosPhone.getByRole("button", { name: "Home screen" }).click();
    await theosPhone.getByRole("button", { name: "Close Plio" }).click();
    await pressInHeader(mia, "Start Voice Chat");
    await theosPhone.getByRole("button", { name: "Answer" }).click();
    await button(theo, "Leave Room").waitFor();
  },
};
