import type { Frame } from "playwright-core";
import type { Road } from "../roads";
import { enterAsGuest } from "./guest";

const heading = (phone: Frame, text: string) => phone.getByText(text, { exact: true }).last();

export const shell: Road = {
  name: "the tabs, a card and the way back",
  walk: async ({ page, a: phone }) => {
    await enterAsGuest(phone);

    for (const [tab, title] of [
      ["Rooms", "Rooms"],
      ["Profile", "Profile"],
      ["Friends", "Friends"],
    ] as const) {
      await phone.getByRole("tab", { name: tab }).click();
      await heading(phone, title).waitFor();
    }

    await phone.getByRole("tab", { name: "Start Room" }).click();
    await heading(phone, "Start a Room").waitFor();
    // Messages that lie above the card bring a button of the same name.
    await phone.getByRole("button", { name: "Close" }).first().click();
    await heading(phone, "Start a Room").waitFor({ state: "detached" });

    await phone.getByRole("button", { name: "invite" }).click();
    await heading(phone, "Add Friend").waitFor();
    await page.getByLabel("First phone").getByRole("button", { name: "Back" }).click();
    await heading(phone, "Add Friend").waitFor({ state: "detached" });
    await heading(phone, "Friends").waitFor();
  },
};
