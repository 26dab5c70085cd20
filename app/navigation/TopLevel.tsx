/*
 * Builds the root navigator of the signed-in app. The tabs are declared first and so are the
 * initial screen; root routes, pop-ups and nested stacks open above them. A feature flag goes into
 * the list of root routes, and the user's room state into the screen options.
 */
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { useIsMatchingOrInRoom } from "@/roomEngine/readModel/userState";
import { DEFAULT_HEADER_STYLE, fixedCard } from "@/componentsCore/header/screenOptions";
import { guardScreen } from "./guardScreen";
import { popUpRoutes } from "./popUpRoutes";
import { getNestedStacks, getRootRoutes } from "./rootRoutes";
import { ROOT_STACK, RootStack } from "@/routes/rootStack";
import { CoreTabs } from "./CoreTabs";

/** The signed-in app: the tabs, and everything that opens above them. */
export const TopLevel = () => {
  // A flag that is absent counts as off.
  const hasGemsForMatching = Boolean(useDynamicFlags().dynamicFlags.gemsForMatching);
  const autoHideHomeIndicator = useIsMatchingOrInRoom();

  // Headers are off by default and switched on for the group of root routes only, since options of
  // a group override those of the navigator.
  return (
    <RootStack.Navigator
      id={ROOT_STACK}
      screenLayout={guardScreen}
      screenOptions={{ ...DEFAULT_HEADER_STYLE, headerShown: false, autoHideHomeIndicator, ...fixedCard }}
    >
      <RootStack.Screen name="CORE" component={CoreTabs} options={{ animation: "fade" }} />
      <RootStack.Group screenOptions={{ headerShown: true }}>
        {getRootRoutes(hasGemsForMatching).map((route) => (
          <RootStack.Screen key={route.name} {...route} />
        ))}
      </RootStack.Group>
      {[...popUpRoutes, ...getNestedStacks()].map((route) => (
        <RootStack.Screen key={route.name} {...route} />
      ))}
    </RootStack.Navigator>
  );
};
