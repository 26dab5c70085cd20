import { useNavigation } from "@react-navigation/native";
import { useEffect, useLayoutEffect } from "react";
import { onHardwareBack } from "@/platform/hardwareBack";

/** For a card that a screen shows above itself: the back press is meant for the card. */
export const useCardOverScreen = (isOpen: boolean, close: () => void) => {
  const navigation = useNavigation();
  // The header floats above its screen, and so would its button above the card.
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
