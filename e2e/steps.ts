/** What people do on a phone again and again. */
import type { ElementHandle, Frame } from "playwright-core";

export const button = (phone: Frame, name: string) =>
  phone.getByRole("button", { name, exact: true }).filter({ visible: true }).last();

/** Whether something else of the app lies there; the phone's own notices come and go above it. */
const isCovered = (node: Node) => {
  const element = node as Element;
  const { x, y, width, height } = element.getBoundingClientRect();
  return !element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
};

/** An alert may leave by itself meanwhile, but a press on it must not go through it. */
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

/** From the first start to the tabs, as somebody does it who has never seen the app. */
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
  // The app takes no taps while gems fly into the purse.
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
