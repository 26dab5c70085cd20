import type { FrameMessage, PhoneMessage } from "../app/platform/phoneFrame.types";

/** Opens the channel to the app in the frame. Returns the function that sends a message. */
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
