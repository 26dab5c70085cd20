/*
 * Builds navigation states by hand and compares the answers of four selectors at once, in the
 * order in which `ask` returns them. Whether the user is in a room comes from an atom and not from
 * the state, so it is set apart.
 */
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import { initialState, type State } from "@/store/initialState";
import { appRouteSelector, getCurrentRoute, getCurrentTab, isInCoreRoute } from "./routeSelectors";

const tabs = {
  name: "CORE",
  state: {
    index: 3,
    routes: ["GAMES_TAB", "ROOMS_TAB", "CREATE_ROOM_TAB", "FRIENDS_TAB"].map((name) => ({ name })),
  },
};
/**
 * Has no `index`: the current route is taken from the end of the list.
 */
const topLevel = (...routes: object[]) => ({ name: "TOP_LEVEL", state: { routes } });

const ask = (
  navigation: object[],
  loginStatus: State["appUser"]["loginStatus"] = "LOGGED_IN",
  isInRoom = false,
) => {
  // Set at each call, also to false, so that no room is left over from an earlier case.
  setIsInRoom(isInRoom);
  const state = {
    ...initialState,
    navigation: navigation as State["navigation"],
    appUser: { ...initialState.appUser, loginStatus },
  };
  return [appRouteSelector(state), getCurrentRoute(state), isInCoreRoute(state), getCurrentTab(state)];
};

// Without a nested state the tab falls back to GAMES_TAB; with one, index 3 gives FRIENDS_TAB.
it.each([
  ["on a tab", [topLevel(tabs)], ["CORE", "CORE", true, "FRIENDS_TAB"]],
  ["before the tabs have reported", [topLevel({ name: "CORE" })], ["CORE", "CORE", true, "GAMES_TAB"]],
  ["with a pop-up open", [topLevel(tabs, { name: "ABOUT_POP_UP" })], ["CORE", "ABOUT_POP_UP", false, null]],
  [
    "with a screen above it all",
    [topLevel(tabs), { name: "UPDATE_REQUIRED" }],
    ["CORE", "CORE", false, null],
  ],
  ["before anything is drawn", [], ["CORE", null, false, null]],
])("knows where a signed-in user is %s", (_, navigation, answers) => {
  expect(ask(navigation)).toEqual(answers);
});

it("recognises the sign-in, and a room whatever is below it", () => {
  expect(ask([{ name: "LOGIN_V2" }], "LOGGED_OUT")).toEqual(["LOGIN", null, false, null]);
  // Only LOGGED_IN counts as signed in, so CORE is still found in the routes while the tabs count
  // as hidden.
  expect(ask([topLevel(tabs)], "INACTIVE_DEVICE")).toEqual(["LOGIN", "CORE", false, null]);
  expect(ask([{ name: "LOGIN_V2" }], "LOGGED_OUT", true)).toEqual(["LOGIN", "ROOM", false, null]);
  expect(ask([topLevel(tabs), { name: "ROOM" }], "LOGGED_IN", true)).toEqual(["CORE", "ROOM", false, null]);
});
