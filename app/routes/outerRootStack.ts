import { createStackNavigator } from "@react-navigation/stack";
import type { OuterRootStackParams } from "./routes";

export const OUTER_ROOT_STACK = "OUTER_ROOT_STACK";

/** The outermost stack. It holds the sign-in, or the signed-in app with a room above it. */
export const OuterRootStack = createStackNavigator<OuterRootStackParams, typeof OUTER_ROOT_STACK>();
