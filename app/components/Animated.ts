import Animated from "react-native-reanimated";

/**
 * Animated views. Import them from here: their package is then loaded only when the first one is drawn. Loading it
 * starts a second script engine, which would delay the app's first screen.
 */
export { Animated };

/** Loads the package ahead of time, so that the first animated screen opens without a delay. */
export const prepareAnimations = () => Animated.View;
