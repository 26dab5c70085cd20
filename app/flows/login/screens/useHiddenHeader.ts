import { useNavigation } from "@react-navigation/native";
import { useLayoutEffect } from "react";

/** The header floats above its screen, and so would its button above a card that covers the screen. */
export const useHiddenHeader = (isHidden: boolean) => {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    navigation.setOptions({ headerShown: !isHidden });
  }, [isHidden, navigation]);
};
