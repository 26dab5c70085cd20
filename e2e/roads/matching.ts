import type { Frame } from "playwright-core";
import type { Road } from "../phones";
import { button, enterAsGuest, pressInHeader } from "../steps";

const lookForTeammate = async (phone: Frame) => {
  await phone.getByRole("tab").nth(2).click();
  for (const name of ["Find a Teammate", "Let's go!", "Any Game", "Buy"]) await button(phone, name).click();
};

/** A phone pays once it can hear the other one. On a busy machine, opening the first microphone takes long. */
const untilPaid = (phone: Frame) =>
  phone.page().waitForResponse(
    (response) => {
      const question = response.request().postData() ?? "";
      return response.frame() === phone && question.includes("PurchaseMatching");
    },
    { timeout: 90_000 },
  );

export const matching: Road = {
  name: "two strangers look for a teammate, find each other, and each pays once",
  walk: async ({ a: mia, b: theo }) => {
    await enterAsGuest(mia, "Mia");
    await enterAsGuest(theo, "Theo");
    await lookForTeammate(mia);
    await mia.getByText("Searching for Teammates...").waitFor();
    const payments = Promise.all([mia, theo].map(untilPaid));
    await lookForTeammate(theo);
    await payments;

    await pressInHeader(mia, "Leave Room");
    await mia.getByText("Are you sure you want to leave this room?").waitFor();
    await button(mia, "Leave Room").click();
    for (const phone of [mia, theo]) {
      await button(phone, "Skip").click();
      // The user got 75 gems during the onboarding, and has paid one.
      await phone.getByText("74", { exact: true }).first().waitFor();
    }
  },
};
