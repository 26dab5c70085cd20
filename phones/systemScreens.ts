/*
 * Draws what the phone itself shows over the app and makes its sounds. `showNotifications` takes
 * the complete new list, compares it with the previous one to find news, and then updates the
 * banner, the ringing, the shade and the call screen. Presses on a card or a call close the shade
 * and the banner before they reach the caller. The caller places the elements and reports when the
 * app goes to the background or closes.
 */
import type { ShownNotification } from "../app/platform/phoneFrame.types";
import { timeOfDay } from "./clock";
import { make, makeIcon } from "./dom";
import { makeCall, makeCard, type Press } from "./notificationCards";
import { nameOfApp, readableText } from "./otherApps";
import { chime, startRinging } from "./sounds";

const BANNER_TIME = 6000;
const NOTE_TIME = 4500;

type Actions = {
  press: Press;
  dismiss: (notification: ShownNotification) => void;
  openApp: () => void;
  closeApp: () => void;
};

/**
 * Two versions of a notification count as the same if this text is equal. A change of its buttons
 * alone is therefore no news.
 */
const textOf = ({ title, body, messages }: ShownNotification) => JSON.stringify([title, body, messages]);

/** All that the phone itself shows over the app: status bar, home screen, notifications and short notes. */
export const makeSystemScreens = ({ press, dismiss, openApp, closeApp }: Actions) => {
  let notifications: ShownNotification[] = [];
  let isInBackground = false;
  let isShadeOpen = false;
  let stopRinging: (() => void) | undefined;
  let bannerId: string | undefined;
  let bannerTimer: ReturnType<typeof setTimeout> | undefined;
  let noteTimer: ReturnType<typeof setTimeout> | undefined;

  const close = make("button", { class: "close-app", onclick: closeApp }, "Close Plio");
  const home = make(
    "div",
    { class: "home-screen", hidden: true },
    make("time", { class: "home-clock", "data-clock": "" }, timeOfDay()),
    make(
      "button",
      { class: "app-icon", onclick: openApp },
      make("span", {}, make("img", { src: "/plio.svg", alt: "" })),
      "Plio",
    ),
    close,
  );
  const shade = make("div", {
    class: "shade",
    role: "region",
    "aria-label": "Notification shade",
    hidden: true,
  });
  const banner = make("div", { class: "banner", role: "status" });
  const callScreen = make("div", { class: "call-screen" });
  const note = make("div", { class: "note", role: "status", hidden: true });
  const statusBar = make(
    "button",
    { class: "status-bar", "aria-label": "Open the notifications", onclick: () => setShade(!isShadeOpen) },
    make("time", { "data-clock": "" }, timeOfDay()),
    make("span", { class: "status-icons" }, makeIcon("signal"), makeIcon("wifi"), makeIcon("battery")),
  );

  // The shade closes first, so that it does not cover the app if the press brings that to the
  // front.
  const pressAndClose: Press = (notification, key) => {
    setShade(false);
    banner.replaceChildren();
    press(notification, key);
  };

  const drawShade = () => {
    // Copied first, because `reverse` works in place and would flip the stored list at every
    // drawing.
    const newestFirst = [...notifications].reverse();
    const cards = newestFirst.map((notification) => makeCard(notification, pressAndClose, dismiss));
    shade.replaceChildren(
      make("time", { class: "shade-clock", "data-clock": "" }, timeOfDay()),
      ...(cards.length ? cards : [make("p", { class: "shade-empty" }, "No notifications")]),
      make("button", { class: "shade-close", "aria-label": "Close", onclick: () => setShade(false) }),
    );
  };

  const setShade = (isOpen: boolean) => {
    isShadeOpen = isOpen;
    shade.hidden = !isOpen;
    // The open shade already lists what the banner shows.
    if (isOpen) banner.replaceChildren();
    drawShade();
  };

  const drawCall = () => {
    // The full call screen appears only while the app is in the background. In all other cases it
    // is emptied.
    const calling = isInBackground && notifications.find(({ isFullScreen }) => isFullScreen);
    callScreen.replaceChildren(...(calling ? [makeCall(calling, pressAndClose)] : []));
    if (calling) banner.replaceChildren();
  };

  const announce = (notification: ShownNotification) => {
    // Otherwise the timer of the previous banner would remove this one too early.
    clearTimeout(bannerTimer);
    if (!notification.isRinging) chime();
    if (isShadeOpen) return;
    bannerId = notification.id;
    banner.replaceChildren(makeCard(notification, pressAndClose, dismiss));
    // The banner of a ringing call has no time limit. It stays until it is pressed, the shade
    // opens, the call screen takes over or its notification changes or goes.
    if (!notification.isRinging) bannerTimer = setTimeout(() => banner.replaceChildren(), BANNER_TIME);
  };

  const showNotifications = (changed: ShownNotification[]) => {
    // Has to be read before `notifications` is replaced below.
    const before = new Map(notifications.map((notification) => [notification.id, textOf(notification)]));
    // Only loud notifications are news, and only if they are new or their text has changed. The
    // same list sent twice makes no second sound.
    const news = changed.filter((each) => each.isLoud && before.get(each.id) !== textOf(each));
    // Removes the banner of a call that was answered elsewhere: it must not be declined here.
    const isUpToDate = changed.some((each) => each.id === bannerId && before.get(each.id) === textOf(each));
    if (!isUpToDate) banner.replaceChildren();
    notifications = changed;

    const isRinging = changed.some((each) => each.isRinging);
    // Starts the ringing once. Further lists that arrive during the call must not start a second
    // timer, which could no longer be stopped.
    if (isRinging) stopRinging ??= startRinging();
    else {
      stopRinging?.();
      stopRinging = undefined;
    }
    news.forEach(announce);
    drawShade();
    // Comes after `announce`, because it removes the banner again if the call fills the screen.
    drawCall();
  };

  const showNote = (title: string, text = "") => {
    clearTimeout(noteTimer);
    note.replaceChildren(make("strong", {}, title), text);
    note.hidden = false;
    noteTimer = setTimeout(() => (note.hidden = true), NOTE_TIME);
  };

  drawShade();

  return {
    elements: [home, banner, callScreen, shade, statusBar, note],
    showNotifications,
    showNote,
    hideNote: () => void (note.hidden = true),
    showOtherApp: (app: string, text: string) => showNote(`${nameOfApp(app)} opens`, readableText(text)),
    toggleShade: () => setShade(!isShadeOpen),
    closeShade: () => setShade(false),
    showInBackground: (inBackground: boolean) => {
      isInBackground = inBackground;
      home.hidden = !inBackground;
      // The note was about something that is covered or gone now.
      note.hidden = true;
      // Whether a call fills the screen depends on `isInBackground`, so it is decided again here.
      drawCall();
    },
    showClosed: (isClosed: boolean) => (close.disabled = isClosed),
    hideStatusBar: (isHidden: boolean) => statusBar.classList.toggle("is-hidden", isHidden),
  };
};
