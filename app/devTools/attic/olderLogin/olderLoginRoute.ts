/** The screen of the older sign-in that fits the central state. Only first-generation views still use it. */
import type { State } from "@/store/initialState";
import { getConservativeBirthDate, isBelowMinimumAllowedAge } from "@/flows/login/conservativeAge";

/**
 * The order of the checks is their priority, and the first match wins. With `confirmAgeFlowStatus`
 * YEAR_SELECT and the method EMAIL, the age question is shown before the e-mail screen.
 */
export const loginRouteSelector = ({ appUser: { loginStatus }, login }: State): string => {
  // Until the birth date is loaded, nobody is turned away for their age: a stored age of 12 blocks
  // the sign-in only once the flag is true.
  if (login.conservativeBirthDateLoaded && isBelowMinimumAllowedAge(getConservativeBirthDate()))
    return "LOGIN_UNAVAILABLE";
  if (login.isGooglePlayServicesMissing) return "GOOGLE_PLAY_SERVICES_INSTALL";
  if (loginStatus === "INACTIVE_DEVICE" || loginStatus === "USER_DETAILS_FAILED") return loginStatus;
  if (login.confirmAgeFlowStatus) return login.confirmAgeFlowStatus;
  const isCodePending = login.verifyCodePending;
  switch (login.chosenLoginMethod) {
    case "PHONE":
      return isCodePending ? "VERIFY_PHONE_CODE" : "REQUEST_PHONE_CODE";
    case "EMAIL":
    case "LINK_EMAIL":
      return isCodePending ? "VERIFY_EMAIL_CODE" : "REQUEST_EMAIL";
    case "GUEST":
      return "CHOOSE_LOGIN";
  }
  // Reached only when no method is chosen.
  return loginStatus === "VERIFYING_ACCOUNT_WHILE_LOGGED_IN"
    ? "ABANDONED_ACCOUNT_VERIFICATION_WHILE_LOGGED_IN"
    : "CHOOSE_LOGIN";
};

const fullScreenRoutes = [
  "YEAR_SELECT",
  "MONTH_SELECT",
  "REQUEST_PHONE_CODE",
  "VERIFY_PHONE_CODE",
  "CHOOSE_LOGIN",
  "LOGIN_UNAVAILABLE",
  "INACTIVE_DEVICE",
  "REQUEST_EMAIL",
  "VERIFY_EMAIL_CODE",
];

/**
 * A user with the status LOGGED_IN gets false even for a listed route such as CHOOSE_LOGIN. Routes
 * missing from the list, such as USER_DETAILS_FAILED, give false too.
 */
export const fullScreenSelector = (state: State): boolean =>
  state.appUser.loginStatus !== "LOGGED_IN" && fullScreenRoutes.includes(loginRouteSelector(state));
