/** Steps that many roads share. */
import type { ElementHandle, Frame } from "playwright-core";

export const button = (phone: Frame, name: string) =>
  phone.getByRole("button", { name, exact: true }).filter({ visible: true }).last();

/** Whether another part of the app covers the element. */
const isCovered = (node: Node) => {
  const element = node as Element;
  const { x, y, width, height } = element.getBoundingClientRect();
  return !element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
};

/** Dismisses an alert. It may disappear by itself meanwhile, but nothing may cover its button. */
const putAway = async (dismiss: ElementHandle<Node>) => {
  try {
    await dismiss.click({ timeout: 2000 });
  } catch (err) {
    if ((await dismiss.isVisible()) && (await dismiss.evaluate(isCovered))) throw err;
  }
};

/** Presses a button in the header, after dismissing the alerts that cover it. */
export const pressInHeader = async (phone: Frame, name: string) => {
  const wanted = button(phone, name);
  for (let tries = 0; tries < 20; tries++) {
    const [dismiss] = await phone.getByRole("button", { name: "Dismiss", exact: true }).elementHandles();
    if (dismiss) {
      await putAway(dismiss);
      continue;
    }
    // Tries without pressing, so that a slow press is not taken for a covered button.
    const isReachable = await wanted.click({ trial: true, timeout: 1500 }).then(
      () => true,
      () => false,
    );
    if (isReachable) return wanted.click();
  }
  throw new Error(`"${name}" cannot be reached`);
};

/** Afterwards the phone of `asking` has the conversation open. */
export const becomeFriends = async (asking: Frame, asked: Frame) => {
  await asked.getByRole("tab", { name: "Profile" }).click();
  const tag = (await asked.getByText(/^#[A-Z0-9]{6,}$/).textContent()) ?? "";
  await asking.getByRole("tab", { name: "Friends" }).click();
  await button(asking, "Add Friend").click();
  await asking.getByPlaceholder("PLIO_TAG").fill(tag.slice(1));
  await asking.getByPlaceholder("PLIO_TAG").press("Enter");
  await asking.getByPlaceholder("Aa").waitFor();
};

/** Goes from the first start to the tabs, as a new user does. One phone after the other: they share the keyboard. */
export const enterAsGuest = async (phone: Frame, name = "Mia") => {
  const field = phone.getByRole("textbox").last();
  const press = (label: string) =>
    phone.getByText(label, { exact: true }).filter({ visible: true }).last().click();

  await phone.getByText("Start Playing!").click({ timeout: 15_000 });
  await phone.getByText("What's your age?").waitFor();
  await field.fill("23");
  await press("Continue");

  await phone.getByText("What’s your first name?").waitFor();
  await field.fill(name);
  await press("Next");

  await phone.getByText("Choose an avatar to start with").waitFor();
  // The app ignores taps during the animation of the collected gems.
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
