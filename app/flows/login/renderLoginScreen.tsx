/*
 * Turns a sign-in route name into a screen of the outer root stack. renderLoginScreen looks the
 * name up in two tables, one for the component and one for extra options, and getLoginOnlyRoutes
 * gives the names that belong to the sign-in alone. A new route name needs an entry in the
 * component table, or the type check fails; an entry in the options table is optional.
 */
import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { OuterRootStack } from "@/routes/outerRootStack";
import { BackButton } from "./BackButton";
import { LoginRouteNames, type LoginRouteName } from "./loginRouteNames";
import { ManageAccountsScreen } from "./screens/accounts/ManageAccountsScreen";
import { EnterAgeScreen } from "./screens/age/EnterAgeScreen";
import { TooYoungScreen } from "./screens/age/TooYoungScreen";
import { EnterCodeHelpScreen } from "./screens/code/EnterCodeHelpScreen";
import { EnterCodeScreen } from "./screens/code/EnterCodeScreen";
import { EnterEmailScreen } from "./screens/code/EnterEmailScreen";
import { BannedUserScreen } from "./screens/notices/BannedUserScreen";
import { NoWifiScreen } from "./screens/notices/NoWifiScreen";
import { SignedInElsewhereScreen } from "./screens/notices/SignedInElsewhereScreen";
import { TooManyAttemptsScreen } from "./screens/notices/TooManyAttemptsScreen";
import { LoginScreen } from "./screens/welcome/LoginScreen";
import { UpdateRequiredScreen } from "./UpdateRequiredScreen";

/**
 * Must leave out the same name as the filter in getLoginOnlyRoutes, whose type predicate promises
 * this type.
 */
type LoginOnlyRoute = Exclude<LoginRouteName, "UPDATE_REQUIRED">;

/** Each screen is loaded when it is first opened. */
const loginScreens: Record<LoginRouteName, () => ComponentType> = {
  // The values are functions because getComponent expects a function that returns the component,
  // not the component itself.
  LOGIN_V2: () => LoginScreen,
  ENTER_AGE: () => EnterAgeScreen,
  TOO_YOUNG: () => TooYoungScreen,
  ENTER_EMAIL: () => EnterEmailScreen,
  ENTER_CODE: () => EnterCodeScreen,
  ENTER_CODE_HELP: () => EnterCodeHelpScreen,
  MANAGE_ACCOUNTS: () => ManageAccountsScreen,
  BANNED_USER: () => BannedUserScreen,
  NO_WIFI: () => NoWifiScreen,
  TOO_MANY_ATTEMPTS: () => TooManyAttemptsScreen,
  // Still needed, since renderLoginScreen accepts this name although getLoginOnlyRoutes drops it.
  UPDATE_REQUIRED: () => UpdateRequiredScreen,
  SIGNED_IN_ELSEWHERE: () => SignedInElsewhereScreen,
};

/**
 * Shared by four routes, so an option added here reaches all of them.
 */
const withBackButton: StackNavigationOptions = { headerLeft: BackButton };

/** Options of single screens, in addition to those of all screens of the sign-in. */
const addedOptions: Partial<Record<LoginRouteName, StackNavigationOptions>> = {
  ENTER_EMAIL: withBackButton,
  ENTER_CODE: withBackButton,
  ENTER_AGE: withBackButton,
  MANAGE_ACCOUNTS: withBackButton,
  // The code screen stays visible below it.
  ENTER_CODE_HELP: { presentation: "transparentModal" },
  SIGNED_IN_ELSEWHERE: { animation: "none" },
};

/** Without "UPDATE_REQUIRED", which also exists in the signed-in app. */
export const getLoginOnlyRoutes = () =>
  LoginRouteNames.filter((name): name is LoginOnlyRoute => name !== "UPDATE_REQUIRED");

/**
 * Call it as a plain function, not as a component: a React Navigation navigator accepts only
 * screens, groups and fragments as direct children. The key matters when a list of names is mapped
 * to screens. A name without added options passes undefined.
 */
export const renderLoginScreen = (name: LoginRouteName) => (
  <OuterRootStack.Screen
    key={name}
    name={name}
    getComponent={loginScreens[name]}
    options={addedOptions[name]}
  />
);
