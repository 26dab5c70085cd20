import type { FrameMessage, PhoneMessage } from "./phoneFrame.types";

/**
 * The only channel to the page around the phone, which plays what a browser lacks. If the phone's own address is
 * a.phones.localhost, that of the page is phones.localhost. Messages go to and come from this address only.
 */
const page = window.parent === window ? null : window.parent;
const pageOrigin = `${window.location.protocol}//${window.location.host.replace(/^[^.]*\./, "")}`;

type Listeners = { [Type in FrameMessage["type"]]?: Set<(message: FrameMessage) => void> };
const listeners: Listeners = {};

export const tellFrame = (message: PhoneMessage): void => page?.postMessage(message, pageOrigin);

export const onFrameMessage = <Type extends FrameMessage["type"]>(
  type: Type,
  listener: (message: Extract<FrameMessage, { type: Type }>) => void,
): (() => void) => {
  const added = (message: FrameMessage) => listener(message as Extract<FrameMessage, { type: Type }>);
  const ofType = (listeners[type] ??= new Set());
  ofType.add(added);
  return () => void ofType.delete(added);
};

/** The state of the phone. These values stay if there is no page around it. */
let phone: Extract<FrameMessage, { type: "phoneChanged" }> = {
  type: "phoneChanged",
  appState: "active",
  orientation: "PORTRAIT",
  deviceOrientation: "PORTRAIT",
  installedApps: [],
};

export const getPhone = () => phone;

window.addEventListener("message", ({ source, origin, data }: MessageEvent<FrameMessage>) => {
  if (source !== page || origin !== pageOrigin) return;
  if (data.type === "phoneChanged") phone = data;
  listeners[data.type]?.forEach((listener) => listener(data));
});

const ANSWER_TIMEOUT = 1000;

/** Settles once the page has told the state of the phone, or if there is no such page. */
export const phoneKnown = new Promise<void>((resolve) => {
  if (!page) return resolve();
  setTimeout(resolve, ANSWER_TIMEOUT);
  onFrameMessage("phoneChanged", () => resolve());
});

tellFrame({ type: "started" });
