/** Every pop-up is a route of its own and carries it in its name, those of a room as well. */
export const isPopUpScreen = (routeName: string) => routeName.endsWith("_POP_UP");
