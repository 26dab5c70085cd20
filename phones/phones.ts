/*
 * Sets up the page with two phones on one table and a choice of screen sizes. `arrange` asks the
 * phones for their full size, lets `layOut` find a direction and a common scale, and draws them
 * with it. It runs at the start, when the window changes, when a phone turns and when another
 * screen is chosen.
 */
import { startClocks } from "./clock";
import { make } from "./dom";
import { layOut, type Size } from "./layout";
import { watchMailbox } from "./mailbox";
import { makePhone } from "./phone";

const screens: Size[] = [
  { width: 375, height: 812 },
  { width: 320, height: 568 },
];
const SCREEN_KEY = "screen";

/** The space for the controls beside each phone. */
const AROUND = { width: 56, height: 0 };
const GAP = 28;

const find = (selector: string) => {
  const element = document.querySelector<HTMLElement>(selector);
  if (!element) throw new Error(`The page has no ${selector}`);
  return element;
};

const table = find(".table");
/**
 * Without a stored choice, Number(null) gives 0 and so the first screen. An index outside the list
 * falls back to the first one too.
 */
const chosen = screens[Number(localStorage.getItem(SCREEN_KEY))] ?? screens[0]!;

/**
 * Uses `phones`, which is defined below, so it must not run before both phones exist.
 */
const arrange = () => {
  const padding = parseFloat(getComputedStyle(table).paddingLeft);
  // The height of the window, because the table grows with the phones when the page scrolls.
  const space = { width: table.clientWidth - 2 * padding, height: window.innerHeight - 2 * padding };
  const sizes = phones.map((phone) => phone.getSize());
  const { direction, scale } = layOut(space, sizes, AROUND, GAP);
  table.dataset.direction = direction;
  phones.forEach((phone) => phone.draw(scale));
};

const phones = [
  makePhone({ name: "a", label: "First phone", screen: chosen, onTurn: () => arrange() }),
  makePhone({ name: "b", label: "Second phone", screen: chosen, onTurn: () => arrange() }),
];
table.append(...phones.map(({ element }) => element));
window.addEventListener("resize", arrange);
arrange();

screens.forEach((screen, index) => {
  const { width, height } = screen;
  const choice = make("input", { type: "radio", name: "screen", checked: screen === chosen });
  choice.addEventListener("change", () => {
    localStorage.setItem(SCREEN_KEY, String(index));
    phones.forEach((phone) => phone.setScreen(screen));
    // `setScreen` changes the size of a phone but not its scale.
    arrange();
  });
  find(".sizes").append(make("label", {}, choice, `${width} × ${height}`));
});

watchMailbox(find(".letters"), find(".no-letters"));
startClocks();
