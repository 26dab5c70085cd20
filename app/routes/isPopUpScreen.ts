/**
 * Tells pop-ups from other screens by the end of the name.
 */
export const isPopUpScreen = (routeName: string) => routeName.endsWith("_POP_UP");
