import type { Frame } from "playwright-core";
import type { Road } from "../phones";

/** From the first start to the tabs, as somebody does it who has never seen the app. */
export const enterAsGuest = async (phone: Frame, name = "Mia") => {
  const field = phone.getByRole("textbox").last();
  const press = (label: string) => phone.getByText(label, { exact: true }).last().click();

  await phone.getByText("Start Playing!").click({ timeout: 15_000 });
  await phone.getByText("What's your age?").waitFor();
  await field.fill("23");
  await press("Continue");

  await phone.getByText("What’s your first name?").waitFor();
  await field.fill(name);
  await press("Next");

  await phone.getByText("Choose an avatar to start with").waitFor();
  // While gems fly into the purse, the phone takes no taps.
  const nextStep = phone.getByText("Stay in the loop!");
  for (let tries = 0; tries < 10 && !(await nextStep.isVisible()); tries++) {
    await phone
      .getByText("Next", { exact: true })
      .last()
      .click({ timeout: 3000 })
      .catch(() => undefined);
    await phone.page().waitForTimeout(1000);
  }
  await press("Allow Notifications");
  await phone.getByRole("button", { name: "Allow", exact: true }).click();

  await phone.getByRole("tab", { name: "Profile" }).waitFor();
};

export const guest: Road = {
  name: "a guest from the first start to the tabs, and back in after a reload",
  walk: async ({ a: phone }) => {
    await enterAsGuest(phone);
    await phone.goto(phone.url());
    await phone.getByRole("tab", { name: "Profile" }).waitFor({ timeout: 15_000 });
  },
};
