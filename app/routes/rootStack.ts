import { createStackNavigator } from "@react-navigation/stack";
import type { RootStackParams } from "./routes";

export const ROOT_STACK = "ROOT_STACK";

/** The stack of the signed-in app: the tabs, with all screens and pop-ups above them. */
export const RootStack = createStackNavigator<RootStackParams, typeof ROOT_STACK>();
