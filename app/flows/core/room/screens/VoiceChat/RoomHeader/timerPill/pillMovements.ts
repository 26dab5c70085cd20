/*
 * Holds the pill's animations by orientation, built once when the module loads, so that each
 * render passes the same objects.
 */
import {
  LinearTransition,
  SlideInDown,
  SlideInRight,
  SlideInUp,
  SlideOutDown,
  SlideOutRight,
  SlideOutUp,
} from "react-native-reanimated";

const DURATION = 400;

const fromRight = {
  entering: SlideInRight.duration(DURATION),
  exiting: SlideOutRight.duration(DURATION),
  layout: LinearTransition.duration(DURATION),
};
/**
 * The spread must come first: the two lines after it replace the sideways slides, and only the
 * layout transition is kept.
 */
const fromBelow = {
  ...fromRight,
  entering: SlideInDown.duration(DURATION),
  exiting: SlideOutDown.duration(DURATION),
};
const fromAbove = {
  ...fromRight,
  entering: SlideInUp.duration(DURATION),
  exiting: SlideOutUp.duration(DURATION),
};

/** Animations for avatars and the arrow, when one appears, leaves or moves. */
export const pillMovements = {
  portrait: { avatar: fromRight, arrow: fromRight },
  landscape: { avatar: fromBelow, arrow: fromAbove },
};
