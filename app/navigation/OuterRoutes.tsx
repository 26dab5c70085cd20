import { useAtomValue } from "jotai";
import { memo } from "react";
import { RoomStack } from "./RoomStack";
import { linkScreenOptions, loginScreenOptions } from "@/flows/login/loginScreenOptions";
import { getLoginOnlyRoutes, renderLoginScreen } from "@/flows/login/renderLoginScreen";
import { linkScreens } from "@/flows/login/screens/linkScreens";
import { authorizedUserEmailAtom, onboardingInProgressAtom } from "@/flows/login/signedInAtoms";
import { UpdateRequiredScreen } from "@/flows/login/UpdateRequiredScreen";
import { screenRoom } from "@/componentsCore/header/screenOptions";
import { OUTER_ROOT_STACK, OuterRootStack } from "@/routes/outerRootStack";
import { guardScreen } from "./guardScreen";
import { TopLevel } from "./TopLevel";

const linkRouteNames = Object.keys(linkScreens) as (keyof typeof linkScreens)[];

/**
 * The screens of the sign-in, or those of the signed-in app. Some route names exist in both, for different screens:
 * because of the `navigationKey`, such a screen closes when the user signs in or out.
 */
export const OuterRoutes = memo(function OuterRoutes({ isSignedInWorld }: { isSignedInWorld: boolean }) {
  const hasEmail = useAtomValue(authorizedUserEmailAtom) !== "";
  const isOnboarding = useAtomValue(onboardingInProgressAtom);

  return (
    <OuterRootStack.Navigator
      id={OUTER_ROOT_STACK}
      screenLayout={guardScreen}
      screenOptions={{ headerShown: false }}
    >
      {isSignedInWorld ? (
        <>
          <OuterRootStack.Screen name="TOP_LEVEL" component={TopLevel} />
          <OuterRootStack.Screen name="ROOM" component={RoomStack} options={screenRoom()} />
          {!hasEmail && (
            <OuterRootStack.Group navigationKey="LINK_EMAIL" screenOptions={linkScreenOptions()}>
              {linkRouteNames.map((name) => (
                <OuterRootStack.Screen key={name} name={name} component={linkScreens[name]} />
              ))}
            </OuterRootStack.Group>
          )}
        </>
      ) : (
        <OuterRootStack.Group
          navigationKey="LOGIN"
          // The onboarding fades in above this screen. A transition would be visible through it.
          screenOptions={{ ...loginScreenOptions(), ...(isOnboarding && { animation: "none" }) }}
        >
          {getLoginOnlyRoutes().map(renderLoginScreen)}
        </OuterRootStack.Group>
      )}
      <OuterRootStack.Screen
        name="UPDATE_REQUIRED"
        component={UpdateRequiredScreen}
        options={{ ...loginScreenOptions(), animation: "none" }}
      />
    </OuterRootStack.Navigator>
  );
});
