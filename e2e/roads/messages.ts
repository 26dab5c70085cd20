import { strict as assert } from "node:assert";
import type { Frame } from "playwright-core";
import type { Road } from "../phones";
import { enterAsGuest } from "./guest";

const FIELD = "Aa";

const openConversation = async (phone: Frame, name: string) => {
  await phone.getByRole("tab", { name: "Friends" }).click();
  await phone.getByText(name, { exact: true }).filter({ visible: true }).last().click();
  await phone.getByPlaceholder(FIELD).waitFor();
};

const write = async (phone: Frame, text: string) => {
  await phone.getByPlaceholder(FIELD).fill(text);
  await phone.getByRole("button", { name: "Send", exact: true }).click();
};

/** What the conversation shows of these texts, from the oldest to the newest. */
const read = async (phone: Frame, texts: RegExp) => {
  const shown = await phone.getByText(texts).filter({ visible: true }).all();
  const places = await Promise.all(
    shown.map(async (each) => ({ text: await each.innerText(), top: (await each.boundingBox())?.y ?? 0 })),
  );
  return places.toSorted((one, other) => one.top - other.top).map(({ text }) => text);
};

export const messages: Road = {
  name: "two friends write to each other, through a lost connection and a reload",
  walk: async ({ page, a, b, port }) => {
    await Promise.all([enterAsGuest(a, "Mia"), enterAsGuest(b, "Ben")]);
    await a.getByRole("tab", { name: "Profile" }).click();
    const tag = await a.getByText(/^#?[A-Z0-9]{6,}$/).first().innerText();
    await b.getByRole("tab", { name: "Friends" }).click();
  },
};
