/** For tests: opens a route above the tabs, in a stack like the app's own. */
import "react-native-gesture-handler/jestSetup";
import { ApolloProvider } from "@apollo/client/react";
import { NavigationContainer } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import type { ReactNode } from "react";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider as StoreProvider } from "react-redux";
import { createStore } from "redux";
import { alertsAtom } from "@/alerts/alertsAtom";
import { client } from "@/graphql/client";
import { navigate, navigationRef, onNavigationReady } from "@/routes/navigationService";
import { getNestedStacks, getRootRoutes } from "../rootRoutes";
import { ROOT_STACK, RootStack } from "@/routes/rootStack";
import type { RootStackParams } from "@/routes/routes";
import { store as atoms } from "@/atoms/atomStore";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { popUpRoutes } from "../popUpRoutes";

const Nothing = () => null;

/** Some fields of some slices of the central state. */
export type Change = { [Slice in keyof State]?: Partial<State[Slice]> };

const applyChange = (state: State, change: Change) =>
  Object.entries(change).reduce(
    (tree, [slice, fields]) => ({
      ...tree,
      [slice]: { ...(tree[slice as keyof State] as object), ...(fields as object) },
    }),
    state,
  );

const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};

// For tests that fill the cache before they open a route.
setLiveStore(createStore(() => initialState));

/** Lets time pass, so that answers arrive and transitions end. */
export const pass = (ms = 500) => act(() => jest.advanceTimersByTimeAsync(ms));

/** Renders a navigator with the store and all providers that screens need. */
export const renderNavigator = (navigator: ReactNode, state: Change = {}) => {
  const actions: PlainAction[] = [];
  const reduce = (tree: State = initialState, action: PlainAction) =>
    action.type === "change" ? applyChange(tree, action.change as Change) : tree;
  const store = createStore(reduce, applyChange(initialState, state));
  const dispatch = (action: PlainAction) => {
    if (action.type !== "LOG_ANYTHING" && !action.type.startsWith("navigation/")) actions.push(action);
    return store.dispatch(action);
  };
  setLiveStore({ ...store, dispatch });
  atoms.set(alertsAtom, []);

  render(
    <AtomProvider store={atoms}>
      <StoreProvider store={store}>
        <ApolloProvider client={client}>
          <SafeAreaProvider initialMetrics={metrics}>
            <NavigationContainer ref={navigationRef} onReady={onNavigationReady}>
              {navigator}
            </NavigationContainer>
          </SafeAreaProvider>
        </ApolloProvider>
      </StoreProvider>
    </AtomProvider>,
  );

  return {
    actions,
    change: (change: Change) => act(async () => void store.dispatch({ type: "change", change })),
    press: async (label: string) => {
      fireEvent.press(screen.getByRole("button", { name: label }));
      await pass();
    },
  };
};

/**
 * Opens the route and waits until it is drawn. Actions are only recorded: no duck runs, so a test makes the changes that it
 * needs by itself, with `change`.
 */
export const openRoute = async <Name extends keyof RootStackParams>(
  name: Name,
  { params, state }: { params?: RootStackParams[Name]; state?: Change } = {},
) => {
  const app = renderNavigator(
    <RootStack.Navigator id={ROOT_STACK}>
      <RootStack.Screen name="CORE" component={Nothing} />
      {/* In the app, this route belongs to the stack below. */}
      <RootStack.Screen name={"ENTER_EMAIL" as never} component={Nothing} />
      {[...getRootRoutes(false), ...popUpRoutes, ...getNestedStacks()].map((route) => (
        <RootStack.Screen key={route.name} {...route} />
      ))}
    </RootStack.Navigator>,
    state,
  );
  await act(async () => navigate(name, ...([params] as never)));
  await pass();
  return app;
};

/** The names of the open routes, the uppermost last. */
export const openRoutes = () => navigationRef.getRootState()!.routes.map(({ name }) => name);
export const currentParams = () => navigationRef.getCurrentRoute()?.params;
export const alerts = () => atoms.get(alertsAtom).map(({ payload }) => [payload.mode, payload.body]);
