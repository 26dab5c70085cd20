import type { FrameMessage, PhoneMessage } from "../app/platform/phoneFrame.types";

/** Talks with the app in the frame, and with nobody else. Gives the function that tells it something. */
export const openChannel = (
  frame: HTMLIFrameElement,
  appOrigin: string,
  listener: (message: PhoneMessage) => void,
) => {
  window.addEventListener("message", ({ source, origin, data }: MessageEvent<PhoneMessage>) => {
    if (source === frame.contentWindow && origin === appOrigin) listener(data);
  });
  return (message: FrameMessage) => frame.contentWindow?.postMessage(message, appOrigin);
};
