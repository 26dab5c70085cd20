import { make, makeIcon } from "./dom";
import type { IconName } from "./icons";
import { otherApps } from "./otherApps";

type ControlActions = {
  back: () => void;
  toggleHome: () => void;
  toggleShade: () => void;
  turn: () => void;
  shake: () => void;
  crashGame: () => void;
  openLink: (url: string) => void;
  startWithLink: (url: string) => void;
  getInstalledApps: () => string[];
  setInstalledApps: (installedApps: string[]) => void;
  reset: () => void;
};

const makeControl = (icon: IconName, label: string, press?: () => void) =>
  make(
    "button",
    { class: "control", "aria-label": label, onclick: press },
    makeIcon(icon),
    make("span", {}, label),
  );

const MARGIN = 12;

/** Opens a small window beside its button. A click elsewhere or Escape closes it. */
const attachPopover = (button: HTMLButtonElement, popover: HTMLElement) => {
  popover.popover = "auto";
  button.popoverTargetElement = popover;
  popover.addEventListener("toggle", (event) => {
    if ((event as ToggleEvent).newState !== "open") return;
    const { left, right, top } = button.getBoundingClientRect();
    const { offsetWidth: width, offsetHeight: height } = popover;
    const fitsRight = right + MARGIN + width <= window.innerWidth;
    popover.style.left = `${fitsRight ? right + MARGIN : Math.max(MARGIN, left - MARGIN - width)}px`;
    popover.style.top = `${Math.max(MARGIN, Math.min(top, window.innerHeight - height - MARGIN))}px`;
    popover.querySelector("input")?.focus();
  });
  return [button, popover];
};

type Playtest = { title: string; link: string };

/** Lists the games that are not published yet, which can only be opened by links. */
const offerPlaytests = async (list: HTMLElement, choose: (link: string) => void) => {
  const answer = await fetch("/control/playtests");
  const playtests = (await answer.json()) as Playtest[];
  list.replaceChildren(
    ...playtests.map(({ title, link }) =>
      make("button", { class: "quiet", type: "button", onclick: () => choose(link) }, `Playtest: ${title}`),
    ),
  );
};

const makeLinkControl = ({ openLink, startWithLink }: ControlActions) => {
  const field = make("input", {
    type: "url",
    required: true,
    placeholder: "https://…",
    "aria-label": "Link",
    autocomplete: "off",
  });
  const playtests = make("div");
  const form = make(
    "form",
    { class: "popover" },
    make("h2", {}, "Open a link"),
    make("p", {}, "As if it had been tapped in a message."),
    field,
    playtests,
    make(
      "footer",
      {},
      // The Enter key presses the first button.
      make("button", { class: "main" }, "Open"),
      make("button", { class: "quiet", name: "start" }, "Start Plio with it"),
    ),
  );
  form.addEventListener("beforetoggle", () => {
    // Without the list, the user can still type a link.
    offerPlaytests(playtests, (link) => (field.value = link)).catch(() => undefined);
  });
  form.addEventListener("submit", (event) => {
    event.preventDefault();
    form.hidePopover();
    const isStart = (event.submitter as HTMLButtonElement | null)?.name === "start";
    (isStart ? startWithLink : openLink)(field.value);
  });
  return attachPopover(makeControl("link", "Open a link"), form);
};

const makeAppsControl = ({ getInstalledApps, setInstalledApps }: ControlActions) => {
  const installed = new Set(getInstalledApps());
  const toggle = (opens: string, isInstalled: boolean) => {
    if (isInstalled) installed.add(opens);
    else installed.delete(opens);
    setInstalledApps([...installed]);
  };
  const choices = otherApps.map(({ name, opens }) => {
    const box = make("input", { type: "checkbox", checked: installed.has(opens) });
    box.addEventListener("change", () => toggle(opens, box.checked));
    return make("label", { class: "choice" }, name, box);
  });
  return attachPopover(
    makeControl("apps", "Other apps"),
    make(
      "div",
      { class: "popover" },
      make("h2", {}, "Other apps"),
      make("p", {}, "Plio can share into the ones on this phone."),
      ...choices,
    ),
  );
};

const makeResetControl = ({ reset }: ControlActions) => {
  const popover = make(
    "div",
    { class: "popover" },
    make("h2", {}, "Start over?"),
    make("p", {}, "This becomes a new phone with Plio just installed. All that it knows is forgotten."),
  );
  const confirm = () => {
    popover.hidePopover();
    reset();
  };
  popover.append(make("footer", {}, make("button", { class: "main", onclick: confirm }, "Start over")));
  return attachPopover(makeControl("reset", "Start over"), popover);
};

/** The buttons beside a phone. */
export const makeControls = (actions: ControlActions) => {
  const { back, toggleHome, toggleShade, turn, shake, crashGame } = actions;
  const home = makeControl("home", "Home screen", toggleHome);
  const bell = makeControl("bell", "Notifications", toggleShade);
  const badge = make("i", { class: "badge", hidden: true });
  bell.append(badge);
  const element = make(
    "nav",
    { class: "controls" },
    makeControl("back", "Back", back),
    home,
    bell,
    make("hr"),
    makeControl("turn", "Turn", turn),
    makeControl("shake", "Shake", shake),
    makeControl("crash", "Crash the game", crashGame),
    ...makeLinkControl(actions),
    make("hr"),
    ...makeAppsControl(actions),
    ...makeResetControl(actions),
  );
  return {
    element,
    showInBackground: (isInBackground: boolean) => home.setAttribute("aria-pressed", String(isInBackground)),
    showCount: (count: number) => {
      badge.hidden = !count;
      badge.textContent = String(count);
    },
  };
};
