import { tellFrame } from "./phoneFrame.web";

export const vibrate = (milliseconds: number): void => {
  navigator.vibrate?.(milliseconds);
  tellFrame({ type: "vibrated", milliseconds });
};
