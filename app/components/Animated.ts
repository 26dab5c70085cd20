import Animated from "react-native-reanimated";

/**
 * Views that move. A file that takes them from here loads their package when it first draws one: the phone then starts a
 * second script engine, which the app's first screen would have to wait for.
 */
export { Animated };

/** Starts that engine before somebody opens a screen that moves. */
export const prepareAnimations = () => Animated.View;
