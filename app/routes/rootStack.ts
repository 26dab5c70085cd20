import { createStackNavigator } from "@react-navigation/stack";
import type { RootStackParams } from "./routes";

export const ROOT_STACK = "ROOT_STACK";

/** The stack over which the signed-in user moves. */
export const RootStack = createStackNavigator<RootStackParams, typeof ROOT_STACK>();
