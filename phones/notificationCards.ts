import type { ShownNotification } from "../app/platform/phoneFrame.types";
import { timeOfDay, timeSince } from "./clock";
import { make, makeIcon } from "./dom";

export type Press = (notification: ShownNotification, key?: string) => void;

const makeWhen = ({ chronometerFrom, shownAt }: ShownNotification) =>
  chronometerFrom === undefined
    ? make("span", { class: "when" }, timeOfDay(new Date(shownAt)))
    : make("time", { class: "when", "data-clock": String(chronometerFrom) }, timeSince(chronometerFrom));

/** The number of messages for which a card has room. */
const SHOWN_LINES = 6;

const getLines = ({ body = "", messages = [] }: ShownNotification) => {
  if (messages.length === 0) return [body];
  const isAmongSeveral = new Set(messages.map(({ person }) => person.name)).size > 1;
  return messages
    .slice(-SHOWN_LINES)
    .map(({ person, text }) => (isAmongSeveral ? `${person.name}: ${text}` : text));
};

const makeButtons = (notification: ShownNotification, press: Press) =>
  notification.buttons.map(({ title, key }) =>
    make("button", { class: "card-button", onclick: () => press(notification, key) }, title),
  );

/** A notification in the shade, or in the banner over the app. */
export const makeCard = (
  notification: ShownNotification,
  press: Press,
  dismiss: (notification: ShownNotification) => void,
) => {
  const { title = "", messages = [], icon } = notification;
  const picture = icon ?? messages.at(-1)?.person.icon;
  return make(
    "article",
    { class: "card" },
    make(
      "header",
      {},
      make("img", { src: "/plio.svg", alt: "" }),
      "Plio",
      makeWhen(notification),
      ...(notification.isOngoing
        ? []
        : [
            make(
              "button",
              { class: "card-close", "aria-label": "Dismiss", onclick: () => dismiss(notification) },
              makeIcon("close"),
            ),
          ]),
    ),
    make(
      "button",
      { class: "card-text", onclick: () => press(notification) },
      make(
        "span",
        {},
        make("strong", {}, title),
        ...getLines(notification)
          .filter(Boolean)
          .map((line) => make("span", { class: "card-line" }, line)),
      ),
      ...(picture ? [make("img", { src: picture, alt: "" })] : []),
    ),
    make("footer", {}, ...makeButtons(notification, press)),
  );
};

/** The screen for a call while the app is in the background. The last button answers the call. */
export const makeCall = (notification: ShownNotification, press: Press) => {
  const { title = "Plio", body = "", buttons } = notification;
  return make(
    "div",
    { class: "call", role: "alertdialog", "aria-label": `${title}: ${body}` },
    make("div", { class: "call-face" }, [...title][0]?.toUpperCase() ?? ""),
    make("strong", {}, title),
    make("p", {}, body),
    make(
      "footer",
      {},
      ...buttons.map(({ title: label, key }, index) => {
        const isYes = index === buttons.length - 1;
        return make(
          "button",
          { class: isYes ? "call-yes" : "call-no", onclick: () => press(notification, key) },
          make("span", {}, makeIcon(isYes ? "answer" : "decline")),
          label,
        );
      }),
    ),
  );
};
