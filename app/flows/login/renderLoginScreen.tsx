import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { OuterRootStack } from "@/navigation/outerRootStack";
import { PlaceholderPage } from "@/navigation/placeholder/PlaceholderPage";
import { skipTr } from "@/translation/tr";
import { BackButton } from "./BackButton";
import { LoginRouteNames, type LoginRouteName } from "./loginRouteNames";
import { UpdateRequiredScreen } from "./UpdateRequiredScreen";
import { WelcomeScreen } from "./WelcomeScreen";

type LoginOnlyRoute = Exclude<LoginRouteName, "UPDATE_REQUIRED">;

const ScreenToCome = () => (
  <PlaceholderPage picture="artPopupImagesPlio" line={skipTr("This screen is still to come.")} />
);

const loginScreens: Record<LoginRouteName, ComponentType> = {
  LOGIN_V2: WelcomeScreen,
  ENTER_AGE: ScreenToCome,
  TOO_YOUNG: ScreenToCome,
  ENTER_EMAIL: ScreenToCome,
  ENTER_CODE: ScreenToCome,
  ENTER_CODE_HELP: ScreenToCome,
  MANAGE_ACCOUNTS: ScreenToCome,
  BANNED_USER: ScreenToCome,
  NO_WIFI: ScreenToCome,
  TOO_MANY_ATTEMPTS: ScreenToCome,
  UPDATE_REQUIRED: UpdateRequiredScreen,
  SIGNED_IN_ELSEWHERE: ScreenToCome,
};

const withBackButton: StackNavigationOptions = { headerLeft: BackButton };

/** In addition to what all screens of the sign-in share. */
const addedOptions: Partial<Record<LoginRouteName, StackNavigationOptions>> = {
  ENTER_EMAIL: withBackButton,
  ENTER_CODE: withBackButton,
  ENTER_AGE: withBackButton,
  MANAGE_ACCOUNTS: withBackButton,
  // The code screen stays visible below it.
  ENTER_CODE_HELP: { presentation: "transparentModal" },
  SIGNED_IN_ELSEWHERE: { animation: "none" },
};

/** The signed-in app can ask for an update, too. */
export const getLoginOnlyRoutes = () =>
  LoginRouteNames.filter((name): name is LoginOnlyRoute => name !== "UPDATE_REQUIRED");

export const renderLoginScreen = (name: LoginRouteName) => (
  <OuterRootStack.Screen key={name} name={name} component={loginScreens[name]} options={addedOptions[name]} />
);
