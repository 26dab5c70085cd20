import type { Frame } from "playwright-core";
import type { Road } from "../phones";
import { enterAsGuest } from "./guest";

const button = (phone: Frame, name: string) =>
  phone.getByRole("button", { name, exact: true }).filter({ visible: true }).last();

/** Rewards lie above the header; whoever is in a hurry puts them away. */
const pressInHeader = async (phone: Frame, name: string) => {
  const putAway = button(phone, "close");
  for (let rewards = 0; rewards < 5 && (await putAway.isVisible()); rewards++) {
    await putAway.click();
    await phone.page().waitForTimeout(600);
  }
  await button(phone, name).click();
};

export const calling: Road = {
  name: "two people become friends by tag, one rings, the other answers, and both leave",
  walk: async ({ a: mia, b: theo }) => {
    await enterAsGuest(mia, "Mia");
    await enterAsGuest(theo, "Theo");
    await theo.getByRole("tab", { name: "Profile" }).click();
    const tag = (await theo.getByText(/^#[A-Z0-9]{6,}$/).textContent()) ?? "";
    await mia.getByRole("tab", { name: "Friends" }).click();
    await button(mia, "Add Friend").click();
    await mia.getByPlaceholder("PLIO_TAG").fill(tag.slice(1));
    await mia.getByPlaceholder("PLIO_TAG").press("Enter");
    await mia.getByPlaceholder("Aa").waitFor();

    await pressInHeader(mia, "Start Voice Chat");
    await button(theo, "Answer").click();
    for (const phone of [mia, theo]) await button(phone, "Leave Room").waitFor();

    for (const phone of [mia, theo]) {
      await pressInHeader(phone, "Leave Room");
      await phone.getByText("Are you sure you want to leave this room?").waitFor();
      await button(phone, "Leave Room").click();
      await phone
        .getByPlaceholder("Aa")
        .or(phone.getByRole("tab", { name: "Profile" }))
        .first()
        .waitFor();
    }
  },
};
