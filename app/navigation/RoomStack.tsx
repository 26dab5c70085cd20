import { VoiceChatEntry } from "@/flows/core/room/screens/VoiceChatEntry";
import { RoomStackNavigator } from "@/routes/roomStackNavigator";
import { guardScreen } from "./guardScreen";
import { popUpRoutes } from "./popUpRoutes";
import { getRoomRoutes } from "./roomRoutes";

/** In a browser a card grows with its content otherwise, and lists never scroll. */
const screenOptions = { headerShown: false, cardStyle: { flex: 1 } };

/** Everything that the user sees while in a room. */
export const RoomStack = () => (
  <RoomStackNavigator.Navigator id="ROOM_STACK" screenLayout={guardScreen} screenOptions={screenOptions}>
    <RoomStackNavigator.Screen name="VOICE_CHAT" component={VoiceChatEntry} />
    {[...getRoomRoutes(), ...popUpRoutes].map((route) => (
      <RoomStackNavigator.Screen key={route.name} {...route} />
    ))}
  </RoomStackNavigator.Navigator>
);
