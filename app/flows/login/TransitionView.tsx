/** Timed pictures above the whole app, such as after signing in. There are none yet. */
export const TransitionView = () => null;
