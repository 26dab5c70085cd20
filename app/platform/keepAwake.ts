import { activateKeepAwakeAsync, deactivateKeepAwake } from "expo-keep-awake";

let nextTag = 0;

/** Keeps the display on until the returned function is called. */
export const keepAwake = (): (() => void) => {
  const tag = `keepAwake${nextTag++}`;
  // If the phone refuses, its display only turns off earlier.
  const settled = activateKeepAwakeAsync(tag).catch(() => undefined);
  return () => void settled.then(() => deactivateKeepAwake(tag)).catch(() => undefined);
};
