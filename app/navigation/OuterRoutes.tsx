import { useAtomValue } from "jotai";
import { memo } from "react";
import { RoomStack } from "@/flows/core/room/RoomStack";
import { linkScreenOptions, loginScreenOptions } from "@/flows/login/loginScreenOptions";
import { getLoginOnlyRoutes, renderLoginScreen } from "@/flows/login/renderLoginScreen";
import { authorizedUserEmailAtom } from "@/flows/login/signedInAtoms";
import { UpdateRequiredScreen } from "@/flows/login/UpdateRequiredScreen";
import { screenRoom } from "./header/screenOptions";
import { OUTER_ROOT_STACK, OuterRootStack } from "./outerRootStack";
import { PlaceholderScreen } from "./placeholder/PlaceholderScreen";
import { TopLevel } from "./TopLevel";

/** The way to an e-mail address for an account that has none. */
const linkEmailRoutes = [
  "ENTER_EMAIL",
  "ENTER_CODE",
  "ENTER_CODE_HELP",
  "TOO_MANY_ATTEMPTS",
  "NO_WIFI",
] as const;

/** The two worlds. Some names stand in both, for different screens: a `navigationKey` lets none of them cross. */
export const OuterRoutes = memo(function OuterRoutes({ isSignedInWorld }: { isSignedInWorld: boolean }) {
  const hasEmail = useAtomValue(authorizedUserEmailAtom) !== "";
  const updateRequired = (
    <OuterRootStack.Screen
      name="UPDATE_REQUIRED"
      component={UpdateRequiredScreen}
      options={{ ...loginScreenOptions(), animation: "none" }}
    />
  );

  return (
    <OuterRootStack.Navigator id={OUTER_ROOT_STACK} screenOptions={{ headerShown: false }}>
      {isSignedInWorld ? (
        <>
          <OuterRootStack.Screen name="TOP_LEVEL" component={TopLevel} />
          <OuterRootStack.Screen name="ROOM" component={RoomStack} options={screenRoom()} />
          {!hasEmail && (
            <OuterRootStack.Group navigationKey="LINK_EMAIL" screenOptions={linkScreenOptions()}>
              {linkEmailRoutes.map((name) => (
                <OuterRootStack.Screen key={name} name={name} component={PlaceholderScreen} />
              ))}
            </OuterRootStack.Group>
          )}
        </>
      ) : (
        <OuterRootStack.Group navigationKey="LOGIN" screenOptions={loginScreenOptions()}>
          {getLoginOnlyRoutes().map(renderLoginScreen)}
        </OuterRootStack.Group>
      )}
      {updateRequired}
    </OuterRootStack.Navigator>
  );
});
