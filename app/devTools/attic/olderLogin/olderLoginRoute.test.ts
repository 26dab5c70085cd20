/*
 * Checks which screen the selectors choose for a given login state, and whether it fills the
 * screen. Each case spreads small changes over the initial state, so only the fields named in a
 * row differ from it. The age test goes through `saveConservativeAge`, because the selector reads
 * the birth date from there and not from the state.
 */
import dayjs from "dayjs";
import { initialState, type State } from "@/store/initialState";
import { saveConservativeAge } from "@/flows/login/conservativeAge";
import { fullScreenSelector, loginRouteSelector } from "./olderLoginRoute";

// Saving an age resolves without writing to real storage.
jest.mock("@/platform/keyValueStorage", () => ({ keyValueStorage: { setItem: async () => undefined } }));

/**
 * Gives the birth date of somebody whose birthday is today, so 13 is tested on the first day of
 * that age.
 */
const birthDate = (age: number) => dayjs().subtract(age, "year").format("YYYY-MM-DD");

// The columns are the route, whether it is full screen, and the changes to `login` and `appUser`.
it.each<[string, boolean, Partial<State["login"]>, Partial<State["appUser"]>]>([
  ["CHOOSE_LOGIN", true, {}, {}],
  ["CHOOSE_LOGIN", false, {}, { loginStatus: "LOGGED_IN" }],
  ["YEAR_SELECT", true, { confirmAgeFlowStatus: "YEAR_SELECT", chosenLoginMethod: "EMAIL" }, {}],
  ["INACTIVE_DEVICE", true, { confirmAgeFlowStatus: "YEAR_SELECT" }, { loginStatus: "INACTIVE_DEVICE" }],
  ["GOOGLE_PLAY_SERVICES_INSTALL", false, { isGooglePlayServicesMissing: true }, {}],
  ["VERIFY_EMAIL_CODE", true, { chosenLoginMethod: "LINK_EMAIL", verifyCodePending: true }, {}],
  [
    "ABANDONED_ACCOUNT_VERIFICATION_WHILE_LOGGED_IN",
    false,
    {},
    { loginStatus: "VERIFYING_ACCOUNT_WHILE_LOGGED_IN" },
  ],
])("shows %s", (route, isFullScreen, login, appUser) => {
  const state: State = {
    ...initialState,
    login: { ...initialState.login, ...login },
    appUser: { ...initialState.appUser, ...appUser },
  };
  expect([loginRouteSelector(state), fullScreenSelector(state)]).toEqual([route, isFullScreen]);
});

it("is unavailable for users who are too young, once their age is known", async () => {
  const routeFor = async (age: number, conservativeBirthDateLoaded: boolean) => {
    await saveConservativeAge(birthDate(age));
    // The missing Play Services give the other cases a recognizable route, and show that the age
    // check comes before it.
    const login = { ...initialState.login, conservativeBirthDateLoaded, isGooglePlayServicesMissing: true };
    return loginRouteSelector({ ...initialState, login });
  };
  expect([await routeFor(12, true), await routeFor(12, false), await routeFor(13, true)]).toEqual([
    "LOGIN_UNAVAILABLE",
    "GOOGLE_PLAY_SERVICES_INSTALL",
    "GOOGLE_PLAY_SERVICES_INSTALL",
  ]);
});
