import { Easing, FadeIn, FadeOut, SlideInDown, SlideOutDown } from "react-native-reanimated";

/** In milliseconds. */
export const popUpAnimationTimings = { enter: 400, exit: 200 };

const { enter, exit } = popUpAnimationTimings;

// Cubic curves, written as the one form that a browser understands too.
const easeOut = Easing.bezier(0.33, 1, 0.68, 1);
const easeIn = Easing.bezier(0.32, 0, 0.67, 0);

/** How a pop-up comes and goes; one with a card of its own moves in the same way. */
export const popUpAnimations = {
  backgroundEntering: FadeIn.duration(enter).easing(easeOut),
  backgroundExiting: FadeOut.duration(exit).easing(easeIn),
  entering: SlideInDown.duration(enter).easing(easeOut),
  exiting: SlideOutDown.duration(exit).easing(easeIn),
};
