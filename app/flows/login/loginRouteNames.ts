/** The screens of the sign-in. Some of these names stand for other screens in the signed-in app. */
export const LoginRouteNames = [
  "LOGIN_V2",
  "ENTER_EMAIL",
  "ENTER_CODE",
  "ENTER_CODE_HELP",
  "ENTER_AGE",
  "TOO_YOUNG",
  "MANAGE_ACCOUNTS",
  "SIGNED_IN_ELSEWHERE",
  "BANNED_USER",
  "UPDATE_REQUIRED",
  "NO_WIFI",
  "TOO_MANY_ATTEMPTS",
] as const;

export type LoginRouteName = (typeof LoginRouteNames)[number];

export const isLoginRoute = (routeName: string): routeName is LoginRouteName =>
  (LoginRouteNames as readonly string[]).includes(routeName);
