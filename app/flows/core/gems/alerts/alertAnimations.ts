import { Easing, FadeInUp, FadeOutUp, LinearTransition } from "react-native-reanimated";

/** In milliseconds. */
export const alertDuration = 400;

// A cubic curve, written as the one form that a browser understands too.
export const alertEasing = Easing.bezier(0.33, 1, 0.68, 1);

/** How an alert comes, goes, and makes room. */
export const alertAnimations = {
  entering: FadeInUp.duration(alertDuration).easing(alertEasing),
  exiting: FadeOutUp.duration(alertDuration).easing(alertEasing),
  layout: LinearTransition.duration(alertDuration).easing(alertEasing),
};
