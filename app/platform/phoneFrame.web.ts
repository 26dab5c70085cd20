import type { FrameMessage, PhoneMessage } from "./phoneFrame.types";

/**
 * The one channel to the page around the phone, which plays what a browser lacks. The phone's own address is
 * a.phones.localhost, say, and that of the page phones.localhost; nobody else is heard or told anything.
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

/** How the phone is held. A phone without a page around it lies open on the table. */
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

/** Settles once the page has said how the phone is held, or when there is no such page. */
export const phoneKnown = new Promise<void>((resolve) => {
  if (!page) return resolve();
  setTimeout(resolve, ANSWER_TIMEOUT);
  onFrameMessage("phoneChanged", () => resolve());
});

tellFrame({ type: "started" });
