/** The menu that testers and employees open by shaking the phone. Its texts are not translated. */
import { setClipboardText } from "@/platform/clipboard";
import { showDialog } from "@/platform/dialogs";
import { gameDebugOverlayEnabledAtom } from "@/config/flags/gameDebugOverlayEnabledAtom";
import { store } from "@/atoms/atomStore";
import { whenRead } from "@/atoms/persistedStore";
import { getIsLoggerEnabled, setIsLoggerEnabled } from "@/logging/dev/loggerSwitch";
import { ShakeEvent } from "./ShakeEvent";
import { sendStateDump } from "./stateDump";

/**
 * True from the first dialog until `close` runs, across all dialogs in between. Each path through
 * the menu has to end in `close`, or later shakes would be ignored until the app restarts.
 */
let isOpen = false;
const close = () => {
  isOpen = false;
};

const showNotice = (title: string, message: string) =>
  showDialog({ title, message, buttons: [{ text: "OK", onPress: close }] });

const uploadAppState = async () => {
  // The id is there at once, while `hasArrived` settles later and is false if even one record is
  // lost.
  const { id, hasArrived } = sendStateDump();
  if (!(await hasArrived))
    return showNotice("Upload failed", "Your data did not arrive. Check your connection and try again.");
  // A failed copy must not make a finished upload look failed, so it only drops the sentence about
  // the clipboard.
  const isCopied = await setClipboardText(id).then(
    () => true,
    () => false,
  );
  const copied = isCopied ? " The id was copied to your clipboard." : "";
  showNotice("Upload successful", `Your data was uploaded with id: ${id}.${copied}`);
};

const switchDevMode = async (isEnabled: boolean) => {
  // A rejected write becomes `false`, and the notice then says that the switch lasts only until
  // the restart.
  const isStored = await setIsLoggerEnabled(isEnabled).then(
    () => true,
    () => false,
  );
  showNotice(
    `Dev mode ${isEnabled ? "enabled" : "disabled"}`,
    isStored ? "Restart the app for the changes to take an effect" : "Only until the app restarts",
  );
};

const toggleDebugOverlay = async () => {
  const isEnabled = await whenRead(gameDebugOverlayEnabledAtom);
  await store.set(gameDebugOverlayEnabledAtom, !isEnabled);
};

/**
 * `wasEnabled` was read when the first dialog opened and decides both label and action: true gives
 * "Disable dev mode" and `switchDevMode(false)`.
 */
const showMoreOptions = (wasEnabled: boolean) =>
  showDialog({
    title: "Dev tools",
    buttons: [
      {
        text: `${wasEnabled ? "Disable" : "Enable"} dev mode`,
        // No `close` here: the notice that follows calls it when OK is pressed.
        onPress: () => void switchDevMode(!wasEnabled),
      },
      {
        text: "Toggle debug overlay",
        // No notice follows this choice, so it has to call `close` itself, and does so without
        // waiting for the write.
        onPress: () => {
          void toggleDebugOverlay();
          close();
        },
      },
      {
        text: "Disable shake until restart",
        onPress: () => {
          // `enableDevTools` adds its listener once per run, so calling it again does not bring
          // shaking back.
          ShakeEvent.removeListeners();
          close();
        },
      },
      { text: "Cancel", style: "cancel", onPress: close },
    ],
  });

export const showDeveloperDialog = () => {
  // One long shake can fire several times; only the first call may open a dialog.
  if (isOpen) return;
  isOpen = true;
  const wasEnabled = getIsLoggerEnabled();
  showDialog({
    title: "State debugger",
    buttons: [
      { text: "Upload app state", onPress: () => void uploadAppState() },
      { text: "More options", onPress: () => showMoreOptions(wasEnabled) },
      { text: "Cancel", style: "cancel", onPress: close },
    ],
  });
};
