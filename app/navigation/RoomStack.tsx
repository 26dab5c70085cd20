/*
 * Builds the navigator of the room. The voice chat is declared first, which makes it the initial
 * screen; the room's routes and the pop-ups follow.
 */
import { fixedCard } from "@/componentsCore/header/screenOptions";
import { VoiceChatEntry } from "@/flows/core/room/screens/VoiceChatEntry";
import { RoomStackNavigator } from "@/routes/roomStackNavigator";
import { guardScreen } from "./guardScreen";
import { popUpRoutes } from "./popUpRoutes";
import { getRoomRoutes } from "./roomRoutes";

/**
 * The pop-ups are registered here as well as in TopLevel, so one opened from the room is found in
 * this stack.
 */
export const RoomStack = () => (
  <RoomStackNavigator.Navigator
    id="ROOM_STACK"
    screenLayout={guardScreen}
    screenOptions={{ headerShown: false, ...fixedCard }}
  >
    <RoomStackNavigator.Screen name="VOICE_CHAT" component={VoiceChatEntry} />
    {[...getRoomRoutes(), ...popUpRoutes].map((route) => (
      <RoomStackNavigator.Screen key={route.name} {...route} />
    ))}
  </RoomStackNavigator.Navigator>
);
