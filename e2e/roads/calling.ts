import type { Frame } from "playwright-core";
import type { Road } from "../phones";
import { enterAsGuest } from "./guest";

export const button = (phone: Frame, name: string) =>
  phone.getByRole("button", { name, exact: true }).filter({ visible: true }).last();

/** Alerts lie above the header, one on the other; whoever is in a hurry puts them away. */
export const pressInHeader = async (phone: Frame, name: string) => {
  const wanted = button(phone, name);
  for (let tries = 0; tries < 10; tries++) {
    for (const putAway of await phone.getByRole("button", { name: "Dismiss", exact: true }).all())
      await putAway.click({ timeout: 700 }).catch(() => undefined);
    // Only looks: a slow press must not count as a missed one.
    const isReachable = await wanted.click({ trial: true, timeout: 1500 }).then(
      () => true,
      () => false,
    );
    if (isReachable) return wanted.click();
  }
  throw new Error(`"${name}" cannot be reached`);
};

/** Leaves the one who asks in their conversation. */
export const becomeFriends = async (asking: Frame, asked: Frame) => {
  await asked.getByRole("tab", { name: "Profile" }).click();
  const tag = (await asked.getByText(/^#[A-Z0-9]{6,}$/).textContent()) ?? "";
  await asking.getByRole("tab", { name: "Friends" }).click();
  await button(asking, "Add Friend").click();
  await asking.getByPlaceholder("PLIO_TAG").fill(tag.slice(1));
  await asking.getByPlaceholder("PLIO_TAG").press("Enter");
  await asking.getByPlaceholder("Aa").waitFor();
};

/** Whoever stays behind alone is asked by the app itself, perhaps before they press. */
const leaveRoom = async (phone: Frame) => {
  await pressInHeader(phone, "Leave Room");
  const question = phone.getByText("Are you sure you want to leave this room?");
  const isAsked = await question.waitFor({ timeout: 3000 }).then(
    () => true,
    () => false,
  );
  if (isAsked) await button(phone, "Leave Room").click();
  await button(phone, "Leave Room").waitFor({ state: "hidden" });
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

    for (const phone of [mia, theo]) await leaveRoom(phone);

    const theosPhone = page.getByRole("region", { name: "Second phone" });
    await theosPhone.getByRole("button", { name: "Home screen" }).click();
    await theosPhone.getByRole("button", { name: "Close Plio" }).click();
    await pressInHeader(mia, "Start Voice Chat");
    await theosPhone.getByRole("button", { name: "Answer" }).click();
    await button(theo, "Leave Room").waitFor();
  },
};
