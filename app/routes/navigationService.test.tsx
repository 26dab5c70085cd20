/*
 * Mounts a real navigation container with an outer and a nested stack, drives it through the
 * service, and reads the result as one line of route names or from the actions that a fake store
 * records. The service keeps its queue, listeners and last state at module level, so they outlive
 * a navigator and a test. The hook before each test therefore makes the service forget the last
 * state.
 */
import "react-native-gesture-handler/jestSetup";
import { NavigationContainer, StackActions } from "@react-navigation/native";
import { createStackNavigator } from "@react-navigation/stack";
import { act, render } from "@testing-library/react-native";
import { hideLaunchScreen } from "@/platform/launchScreen";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import * as service from "./navigationService";
import { navigate, navigationRef, screenEventEmitter } from "./navigationService";

jest.mock("@/platform/launchScreen", () => ({ hideLaunchScreen: jest.fn(async () => undefined) }));

const Outer = createStackNavigator();
const Inner = createStackNavigator();
const Nothing = () => null;

const Room = () => (
  <Inner.Navigator>
    <Inner.Screen name="VOICE_CHAT" component={Nothing} />
    <Inner.Screen name="ROOM_GAMES" component={Nothing} />
    <Inner.Screen name="INVITE_FRIENDS_TO_ROOM" component={Nothing} />
  </Inner.Navigator>
);

let actions: PlainAction[] = [];
/**
 * Each report to the store carries the full routes; the log entries below carry a shorter form of
 * them.
 */
const mirrored = () => actions.filter(({ type }) => type === "navigation/setNavigationState");
const logged = () =>
  actions.flatMap(({ logPayload }) => (logPayload ? [(logPayload as { info: unknown }).info] : []));

/** For example "SETTINGS > ROOM(VOICE_CHAT)". */
type Routes = { name: string; state?: { routes: Routes } }[];
const describeRoutes = (routes: Routes): string =>
  routes.map(({ name, state }) => (state ? `${name}(${describeRoutes(state.routes)})` : name)).join(" > ");
/**
 * Needs a mounted navigator, because there is no root state before that.
 */
const whereabouts = () => describeRoutes(navigationRef.getRootState()!.routes as Routes);

/**
 * Reads `initialNavigationState` anew at each call, so a second mount starts with what the last
 * change left there.
 */
const mount = () =>
  render(
    <NavigationContainer
      ref={navigationRef}
      initialState={service.initialNavigationState}
      onReady={service.onNavigationReady}
      onStateChange={service.onNavigationStateChange}
    >
      <Outer.Navigator>
        <Outer.Screen name="CORE" component={Nothing} />
        <Outer.Screen name="SETTINGS" component={Nothing} />
        <Outer.Screen name="PUBLIC_PROFILE" component={Nothing} />
        <Outer.Screen name="ROOM" component={Room} />
      </Outer.Navigator>
    </NavigationContainer>,
  );

beforeEach(() => {
  actions = [];
  jest.clearAllMocks();
  // Must come before the reset below, which already dispatches to this store.
  setLiveStore({
    dispatch: (action) => actions.push(action),
    getState: () => ({}) as never,
    subscribe: () => () => undefined,
  });
  // Forgets where the previous test ended; otherwise the next mount would start there.
  service.onNavigationStateChange(undefined);
  // Drops what the reset itself has just reported, so that a test counts only its own changes.
  actions = [];
});

it("keeps all calls until the navigator is ready, and then runs them in order", () => {
  const heard: string[] = [];
  const stopFirst = screenEventEmitter.addListener("IN_QUEUE", ({ action }) => heard.push(`first ${action}`));
  navigate("SETTINGS", {});
  service.goBack();
  navigate("PUBLIC_PROFILE", { aboutUserId: 5, requestSource: "REQUEST_GROUP" });
  // Waits in the same queue as the navigation calls, while listeners are added and removed at
  // once. When the event is sent at last, only the second listener is left to hear it.
  screenEventEmitter.emit("IN_QUEUE", { action: "DISMISS" });
  screenEventEmitter.addListener("IN_QUEUE", ({ action }) => heard.push(`second ${action}`));
  stopFirst();
  expect([service.isReady(), service.canGoBack(), heard]).toEqual([false, false, []]);

  mount();

  // SETTINGS was opened and left again, then the profile was opened on top of CORE.
  expect(whereabouts()).toBe("CORE > PUBLIC_PROFILE");
  expect([service.isReady(), service.canGoBack(), heard]).toEqual([true, true, ["second DISMISS"]]);
  expect(hideLaunchScreen).toHaveBeenCalledTimes(1);
});

it("goes back to a route that is open already, also in a nested stack", () => {
  mount();
  act(() => {
    navigate("SETTINGS", {});
    navigate("PUBLIC_PROFILE", { aboutUserId: 5, requestSource: "REQUEST_GROUP" });
    // SETTINGS is open below the profile, so this removes the profile and adds no second SETTINGS.
    navigate("SETTINGS", {});
  });
  expect(whereabouts()).toBe("CORE > SETTINGS");
  act(() => navigate("ROOM", { screen: "ROOM_GAMES" }));
  act(() => navigate("ROOM", { screen: "INVITE_FRIENDS_TO_ROOM" }));
  expect(whereabouts()).toBe("CORE > SETTINGS > ROOM(ROOM_GAMES > INVITE_FRIENDS_TO_ROOM)");
  // ROOM is the current route already; the `pop` added to its parameters makes the inner stack go
  // back to ROOM_GAMES.
  act(() => navigate("ROOM", { screen: "ROOM_GAMES" }));
  expect(whereabouts()).toBe("CORE > SETTINGS > ROOM(ROOM_GAMES)");
  // The room's stack has no SETTINGS, so the outer stack takes the action and replaces ROOM as a
  // whole.
  act(() => service.replace("SETTINGS", {}));
  act(() => {
    // More presses than there are routes to leave. Those left over do nothing, because `goBack`
    // asks `canGoBack` first.
    for (let presses = 0; presses < 5; presses++) service.goBack();
  });
  expect(whereabouts()).toBe("CORE");
});

it("closes only the given route, wherever it is; closing the first route of a nested stack closes the stack", () => {
  mount();
  // Looks up the innermost current route at each call, so repeated calls close one route after
  // another.
  const close = () => service.closeRoute(navigationRef.getCurrentRoute()!.key);
  act(() => navigate("SETTINGS", {}));
  // Taken while SETTINGS is the current route, to close it later from below the profile.
  const { key } = navigationRef.getCurrentRoute()!;
  act(() => navigate("PUBLIC_PROFILE", { aboutUserId: 5, requestSource: "REQUEST_GROUP" }));
  // The second time no open route has this key, so nothing is dispatched and the profile stays.
  for (let times = 0; times < 2; times++) act(() => service.closeRoute(key));
  expect(whereabouts()).toBe("CORE > PUBLIC_PROFILE");

  act(() => navigate("ROOM", { screen: "ROOM_GAMES" }));
  act(() => navigate("ROOM", { screen: "INVITE_FRIENDS_TO_ROOM" }));
  act(close);
  expect(whereabouts()).toBe("CORE > PUBLIC_PROFILE > ROOM(ROOM_GAMES)");
  // ROOM_GAMES is now the first route of its stack, so the search falls back to the outer stack
  // and closes ROOM.
  act(close);
  expect(whereabouts()).toBe("CORE > PUBLIC_PROFILE");
});

it("a new navigator starts at the current screen of a room, not at the one with which the room was opened", () => {
  const { unmount } = mount();
  act(() => navigate("ROOM", { screen: "ROOM_GAMES" }));
  // ROOM's own parameters still name ROOM_GAMES after this push, so they no longer tell where the
  // user is.
  act(() => navigationRef.dispatch(StackActions.push("INVITE_FRIENDS_TO_ROOM")));
  unmount();
  mount();
  expect(whereabouts()).toBe("CORE > ROOM(ROOM_GAMES > INVITE_FRIENDS_TO_ROOM)");
});

it("reports each change once, to the store and to the log", () => {
  mount();
  // The first report comes from `onNavigationReady`, before any change of route.
  expect([mirrored().length, logged()]).toEqual([1, [[{ name: "CORE" }]]]);
  act(() => navigate("ROOM", { screen: "ROOM_GAMES" }));
  expect(mirrored().at(-1)!.navigationRoutes).toEqual(navigationRef.getRootState()!.routes);
  expect(logged().at(-1)).toEqual([
    { name: "CORE" },
    {
      name: "ROOM",
      params: { screen: "ROOM_GAMES", pop: true },
      index: 0,
      routes: [{ name: "ROOM_GAMES" }],
    },
  ]);
  expect(mirrored().length).toBe(logged().length);
});

it("a new navigator starts where the old one was", () => {
  const old = mount();
  act(() => navigate("SETTINGS", {}));
  old.unmount();
  // Comes between two navigators, so it waits and then runs on top of the restored CORE >
  // SETTINGS.
  navigate("PUBLIC_PROFILE", { aboutUserId: 5, requestSource: "REQUEST_GROUP" });
  mount();
  expect(whereabouts()).toBe("CORE > SETTINGS > PUBLIC_PROFILE");
});
