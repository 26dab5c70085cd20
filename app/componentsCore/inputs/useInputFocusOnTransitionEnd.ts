import { useNavigation, type ParamListBase } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useEffect, type RefObject } from "react";

/** Focuses a field after its screen's transition: a keyboard that opens earlier would make the transition stutter. */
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
