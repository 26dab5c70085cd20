import { useNavigation, type ParamListBase } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, type RefObject } from "react";

/**
 * Puts the cursor into a field once its screen has come to rest: a keyboard that opens during the transition
 * makes it stutter.
 */
export const useInputFocusOnTransitionEnd = (
  inputRef: RefObject<{ focus: () => void } | null>,
  skip = false,
) => {
  const navigation = useNavigation<StackNavigationProp<ParamListBase>>();
  useEffect(() => {
    if (skip) return;
    const stop = navigation.addListener("transitionEnd", ({ data }) => {
      if (data.closing) return;
      inputRef.current?.focus();
      stop();
    });
    return stop;
  }, [inputRef, navigation, skip]);
};
