import { strict as assert } from "node:assert";
import type { Road } from "../phones";
import { button, enterAsGuest } from "../steps";

const takesKeys = (element: HTMLElement | SVGElement) => {
  element.focus();
  return document.activeElement === element;
};

export const shell: Road = {
  name: "the tabs, a card and the way back",
  walk: async ({ page, a: phone }) => {
    await enterAsGuest(phone);
    // The current screen is the last one in the page.
    const heading = (text: string) => phone.getByText(text, { exact: true }).last();

    const shown = { Rooms: "Rooms", Friends: "Friends", Profile: "About Me" };
    for (const [tab, text] of Object.entries(shown)) {
      await phone.getByRole("tab", { name: tab }).click();
      await heading(text).waitFor();
    }

    // A tap just below a small button still presses it if there is nothing else.
    await button(phone, "Add your interests!").click();
    const interest = phone.getByRole("checkbox", { name: "Gaming" });
    await interest.click();
    await phone.getByRole("tab", { name: "Chosen (1)" }).click();
    await phone.getByRole("checkbox", { name: "Soccer" }).waitFor({ state: "detached" });
    const chip = (await interest.boundingBox())!;
    await page.mouse.click(chip.x + chip.width / 2, chip.y + 1.4 * chip.height);
    await phone.getByRole("tab", { name: "Chosen (0)" }).waitFor();
    await button(phone, "Back").click();
    await heading("About Me").waitFor();

    // The second of two quick taps must not press a button of the card that is just opening.
    const startRoom = phone.getByRole("tab", { name: "Start Room" });
    const { x, y, width, height } = (await startRoom.boundingBox())!;
    await startRoom.click();
    await page.waitForTimeout(250);
    await page.mouse.click(x + width / 2, y + height / 2);
    await heading("Start a Room").waitFor();
    assert.equal(await button(phone, "Play Solo").evaluate(takesKeys), true);
    const below = phone.getByRole("tab", { name: "Rooms", includeHidden: true });
    assert.equal(await below.evaluate(takesKeys), false);
    // The first match, because alerts above the card also have a "Close" button.
    await phone.getByRole("button", { name: "Close" }).first().click();
    await heading("Start a Room").waitFor({ state: "detached" });

    await phone.getByRole("button", { name: "Settings" }).click();
    const arrow = phone.getByRole("button", { name: "Back" });
    await arrow.waitFor();
    await page.getByLabel("First phone").getByRole("button", { name: "Back" }).click();
    await arrow.waitFor({ state: "detached" });
    await heading("About Me").waitFor();
  },
};
