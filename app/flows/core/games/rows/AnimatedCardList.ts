/*
 * Creates the list for rows of cards, in which moving, appearing and disappearing cards share one
 * duration and easing.
 */
import { Easing, FadeIn, FadeOut, LinearTransition } from "react-native-reanimated";
import { createAnimatedList } from "@/components/lists/createAnimatedList";

const DURATION = 250;

export const AnimatedCardList = createAnimatedList({
  layout: LinearTransition.duration(DURATION).easing(Easing.ease),
  entering: FadeIn.duration(DURATION).easing(Easing.ease),
  exiting: FadeOut.duration(DURATION).easing(Easing.ease),
});
