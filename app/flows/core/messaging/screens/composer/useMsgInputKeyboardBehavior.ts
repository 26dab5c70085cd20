/*
 * Decides what lies below the text field: the keyboard, a panel or nothing. Opening a panel
 * dismisses the keyboard, and a keyboard that appears closes the panel. The mode "keyboard" means
 * only that no panel is open; whether the keyboard is really there comes from `useKeyboardState`.
 */
import { useCallback, useEffect, useLayoutEffect, useState } from "react";
import { LayoutAnimation, type LayoutAnimationConfig } from "react-native";
import { useKeyboardState } from "@/components/keyboard/useKeyboardState";
import { dismissKeyboard, hasSoftKeyboard } from "@/platform/keyboard";
import { platform } from "@/platform/platform";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";

export type MsgInputMode = "keyboard" | "textMsgs" | "stickerMsgs";

const fading = (duration: number, type: "keyboard" | "easeOut"): LayoutAnimationConfig => ({
  duration,
  create: { type, property: "opacity" },
  update: { type },
});

/** Shows either the keyboard or a panel of ready-made messages, in the same place. */
export const useMsgInputKeyboardBehavior = () => {
  const { isKeyboardShown, keyboardHeight } = useKeyboardState();
  const isInRoom = useIsInRoom();
  const [inputMode, setInputMode] = useState<MsgInputMode>("keyboard");
  const isPanelOpen = inputMode !== "keyboard";
  const expanded = isPanelOpen || isKeyboardShown;

  const [wasKeyboardShown, setWasKeyboardShown] = useState(isKeyboardShown);
  // Only the moment of appearing resets the mode. Hiding must not, because opening a panel hides
  // the keyboard. Setting state while rendering avoids painting a frame with the old mode.
  if (isKeyboardShown !== wasKeyboardShown) {
    setWasKeyboardShown(isKeyboardShown);
    if (isKeyboardShown) setInputMode("keyboard");
  }

  useEffect(() => {
    if (isPanelOpen || isInRoom) dismissKeyboard();
  }, [inputMode, isPanelOpen, isInRoom]);

  // A layout effect sets up the animation before the new layout is applied. On iOS it runs when
  // the area opens or closes, not on a switch between panels.
  useLayoutEffect(() => {
    if (platform.OS === "ios") LayoutAnimation.configureNext(fading(250, "keyboard"));
  }, [expanded]);

  // On Android a switch between panels fades too, but nothing is animated here when the keyboard
  // is what opens the area.
  useLayoutEffect(() => {
    const isKeyboardComing = expanded && !isPanelOpen;
    if (platform.OS === "android" && !isKeyboardComing) LayoutAnimation.configureNext(fading(150, "easeOut"));
  }, [expanded, inputMode, isPanelOpen]);

  return {
    keyboardHeight,
    expanded,
    inputMode,
    setOrToggleInputMode: useCallback(
      (mode: MsgInputMode) => setInputMode((current) => (current === mode ? "keyboard" : mode)),
      [],
    ),
    /** Without a keyboard on the screen, only the focus tells that the user wants to type. */
    onFocus: useCallback(() => {
      if (!hasSoftKeyboard) setInputMode("keyboard");
    }, []),
    dismiss: useCallback(() => {
      // Either a panel or the keyboard may be open, so both are closed.
      setInputMode("keyboard");
      dismissKeyboard();
    }, []),
  };
};
