import { onFrameMessage } from "./phoneFrame.web";

const listeners: (() => boolean)[] = [];

const press = () => {
  // A copy: listeners come and go while they are asked.
  for (const listener of [...listeners].reverse()) if (listener()) return;
};

onFrameMessage("backPressed", press);
window.addEventListener("keydown", (event) => {
  // An open dialog and a text being composed have their own use for the key.
  if (event.key === "Escape" && !event.isComposing && !document.querySelector("dialog[open]")) press();
});

export const onHardwareBack = (listener: () => boolean): (() => void) => {
  const added = () => listener();
  listeners.push(added);
  return () => {
    const index = listeners.indexOf(added);
    if (index >= 0) listeners.splice(index, 1);
  };
};
