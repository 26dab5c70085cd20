/*
 * Runs the navigation helpers against a real navigator that has the sign-in routes with empty
 * screens. `App` swaps the whole list of routes through `isSignedIn`, which is how a route appears
 * or vanishes here. The helpers and `getRoutes` share `navigationRef`, and changes are wrapped in
 * `act` so that the navigator has settled before the routes are read.
 */
import "react-native-gesture-handler/jestSetup";
import { NavigationContainer } from "@react-navigation/native";
import { act, render } from "@testing-library/react-native";
import { createActor, setup } from "xstate";
import { navigationRef } from "@/routes/navigationService";
import { OuterRootStack } from "@/routes/outerRootStack";
import { LoginRouteNames } from "./loginRouteNames";
import {
  navigateBack,
  navigationSubscriber,
  popToTop,
  routeOpener,
  showLoginScreen,
  type NavigationFinished,
} from "./machineNavigation";

const Nothing = () => null;

const App = ({ isSignedIn = false }) => (
  <NavigationContainer ref={navigationRef}>
    <OuterRootStack.Navigator id="OUTER_ROOT_STACK" screenOptions={{ animation: "none" }}>
      {isSignedIn ? (
        <OuterRootStack.Screen name="TOP_LEVEL" component={Nothing} />
      ) : (
        LoginRouteNames.map((name) => <OuterRootStack.Screen key={name} name={name} component={Nothing} />)
      )}
    </OuterRootStack.Navigator>
  </NavigationContainer>
);

const getRoutes = () => navigationRef.getRootState()!.routes.map(({ name }) => name);

it("several changes in a row lead to the right screen", async () => {
  // Without a navigator this call is dropped, not kept for later, so the first render shows
  // LOGIN_V2 alone.
  showLoginScreen("ENTER_AGE");
  render(<App />);
  expect(getRoutes()).toEqual(["LOGIN_V2"]);
  await act(async () => showLoginScreen("ENTER_AGE"));
  // Both calls run before React renders again. The second one must already see the result of the
  // first, or the age screen would stay below the email screen.
  await act(async () => {
    navigateBack();
    showLoginScreen("ENTER_EMAIL");
  });
  expect(getRoutes()).toEqual(["LOGIN_V2", "ENTER_EMAIL"]);

  await act(async () => showLoginScreen("ENTER_CODE"));
  await act(async () => showLoginScreen("ENTER_CODE_HELP"));
  // Two steps back from the help screen reach ENTER_EMAIL, so the last call finds its screen open
  // and adds no second one.
  await act(async () => {
    navigateBack();
    navigateBack();
    showLoginScreen("ENTER_EMAIL");
  });
  expect(getRoutes()).toEqual(["LOGIN_V2", "ENTER_EMAIL"]);

  await act(async () => popToTop());
  await act(async () => navigateBack());
  expect(getRoutes()).toEqual(["LOGIN_V2"]);
});

it("a screen whose route does not exist yet opens once it does, unless that was cancelled", async () => {
  const { rerender } = render(<App isSignedIn />);
  const open = (input: "BANNED_USER" | "SIGNED_IN_ELSEWHERE") => createActor(routeOpener, { input }).start();
  const unwanted = open("BANNED_USER");
  const wanted = open("SIGNED_IN_ELSEWHERE");
  // Stopping removes the listener, so the route that appears below no longer opens this screen.
  unwanted.stop();
  await act(async () => rerender(<App />));
  expect(getRoutes()).toEqual(["LOGIN_V2", "SIGNED_IN_ELSEWHERE"]);
  // The opener stopped listening when it opened its screen; otherwise this change would open it
  // again.
  await act(async () => navigateBack());
  expect(getRoutes()).toEqual(["LOGIN_V2"]);
  wanted.stop();
});

it("a machine is told the current screen, also by a new navigator", async () => {
  let isListening = true;
  const heard: string[] = [];
  const machine = setup({
    types: {} as { events: NavigationFinished },
    actors: { navigationSubscriber },
  }).createMachine({
    invoke: { src: "navigationSubscriber", input: { isListening: () => isListening } },
    on: { onNavigationFinished: { actions: ({ event }) => void heard.push(event.routeName) } },
  });
  const actor = createActor(machine).start();

  const { unmount } = render(<App />);
  await act(async () => showLoginScreen("ENTER_EMAIL"));
  unmount();
  render(<App />);
  await act(async () => showLoginScreen("ENTER_AGE"));
  // The flag is read at each change, so ENTER_CODE is not heard. It is true again before the last
  // step back, which stays unheard because the actor has stopped.
  isListening = false;
  await act(async () => showLoginScreen("ENTER_CODE"));
  isListening = true;
  actor.stop();
  await act(async () => navigateBack());
  expect(heard).toEqual(["LOGIN_V2", "ENTER_EMAIL", "LOGIN_V2", "ENTER_AGE"]);
});
