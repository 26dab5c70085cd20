import { OuterRootStack } from "@/navigation/outerRootStack";
import { WelcomeScreen } from "./WelcomeScreen";

type LoginRoute = "LOGIN_V2";

/** The routes before the sign-in. The others come with their screens. */
export const getLoginOnlyRoutes = (): LoginRoute[] => ["LOGIN_V2"];

export const renderLoginScreen = (name: LoginRoute) => (
  <OuterRootStack.Screen key={name} name={name} component={WelcomeScreen} />
);
