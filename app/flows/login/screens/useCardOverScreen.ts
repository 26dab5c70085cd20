import { useNavigation } from "@react-navigation/native";
import { useEffect, useLayoutEffect } from "react";
import { onHardwareBack } from "@/platform/hardwareBack";

/** For a card above a screen: the phone's back button closes the card, and not the screen. */
export const useCardOverScreen = (isOpen: boolean, close: () => void) => {
  const navigation = useNavigation();
  // The header floats above the screen, so its button would lie on top of the card.
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: !isOpen });
  }, [isOpen, navigation]);

  useEffect(() => {
    if (!isOpen) return;
    return onHardwareBack(() => {
      close();
      return true;
    });
  });
};
