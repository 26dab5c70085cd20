/*
 * Carries a numbered conversation through an offline spell, cut push lines and a reload, then
 * compares both screens with the whole list. The digit at the start of each message lets `read`
 * tell messages from other text. `write` and `untilShown` work on the conversation that is open,
 * so `openConversation` or `becomeFriends` has to come before them.
 */
import { strict as assert } from "node:assert";
import type { Frame } from "playwright-core";
import { holdLines } from "../holdLines";
import type { Road } from "../phones";
import { becomeFriends, button, enterAsGuest } from "../steps";

const field = (phone: Frame) => phone.getByPlaceholder("Aa").last();

export const write = async (phone: Frame, text: string) => {
  await field(phone).fill(text);
  await button(phone, "Send").click();
};

/**
 * The name becomes part of a pattern for the whole text, so "Mia" does not match "Mia left the
 * group". Keep names free of characters with a meaning in regular expressions.
 */
export const openConversation = async (phone: Frame, name: string) => {
  await phone.getByRole("tab", { name: "Friends" }).click();
  // The name also appears in the row of online friends above the list, and in alerts.
  const names = phone.locator("div[dir=auto]").filter({ hasText: new RegExp(`^${name}$`), visible: true });
  await names.last().click();
  await field(phone).waitFor();
};

/** The numbered messages on the current screen, from the oldest to the newest. */
const read = (phone: Frame) =>
  phone.evaluate(() =>
    [...document.querySelectorAll("[dir=auto]")]
      .filter(({ textContent }) => /^\d: /.test(textContent ?? ""))
      .map((element) => ({ element, box: element.getBoundingClientRect() }))
      .filter(({ element, box }) => element.contains(document.elementFromPoint(box.x + 4, box.y + 4)))
      .toSorted((one, other) => one.box.top - other.box.top)
      .map(({ element }) => element.textContent),
  );

export const untilShown = (phone: Frame, text: string) =>
  phone.getByText(text, { exact: true }).last().waitFor();

export const messages: Road = {
  name: "two friends write to each other, through lost lines and a reload",
  walk: async ({ page, a, b }) => {
    // The sockets that bring pushes to the phones.
    const lines = await holdLines(page, /\/\/socket\./);
    await enterAsGuest(a, "Mia");
    await enterAsGuest(b, "Ben");
    await becomeFriends(a, b);
    await write(a, "1: Hey!");
    await untilShown(a, "1: Hey!");
    await openConversation(b, "Mia");
    await write(b, "2: There you are");
    await untilShown(a, "2: There you are");

    await page.context().setOffline(true);
    await write(a, "3: Can you hear me?");
    await a.getByText("Your message couldn't be sent. Please retry.").waitFor();
    // The failed text has to stay in the field, because the retry below presses "Send" without
    // typing it again.
    assert.equal(await field(a).inputValue(), "3: Can you hear me?");
    await page.context().setOffline(false);
    await button(a, "Send").click();
    await untilShown(b, "3: Can you hear me?");

    // This time the phones stay online and lose just their push lines. Mia can still send, while
    // Ben has to catch up on the missed message once the lines are back.
    await lines.cut();
    await write(a, "4: You will hear this late");
    await untilShown(a, "4: You will hear this late");
    lines.restore();
    await untilShown(b, "4: You will hear this late");

    await b.goto(b.url());
    await openConversation(b, "Mia");
    await write(b, "5: Back again");
    await untilShown(a, "5: Back again");
    const sent = [
      "1: Hey!",
      "2: There you are",
      "3: Can you hear me?",
      "4: You will hear this late",
      "5: Back again",
    ];
    // Comparing the whole list also catches a wrong order and a message that arrived twice, for
    // instance after the retry.
    for (const phone of [a, b]) assert.deepEqual(await read(phone), sent);
  },
};
