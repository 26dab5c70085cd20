import { FadeIn, FadeOut, SlideInDown, SlideOutDown } from "react-native-reanimated";
import { cubicIn, cubicOut } from "@/components/cubicEasings";

/** In milliseconds. */
export const popUpAnimationTimings = { enter: 400, exit: 200 };

const { enter, exit } = popUpAnimationTimings;

/** Also for pop-ups that do not use `CorePopUp`, so that all of them move in the same way. */
export const popUpAnimations = {
  backgroundEntering: FadeIn.duration(enter).easing(cubicOut),
  backgroundExiting: FadeOut.duration(exit).easing(cubicIn),
  entering: SlideInDown.duration(enter).easing(cubicOut),
  exiting: SlideOutDown.duration(exit).easing(cubicIn),
};
