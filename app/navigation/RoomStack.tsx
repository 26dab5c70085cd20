import { popUpRoutes } from "./popUpRoutes";
import { RoomStackNavigator } from "@/routes/roomStackNavigator";
import { VoiceChatEntry } from "@/flows/core/room/screens/VoiceChatEntry";

export const RoomStack = () => (
  <RoomStackNavigator.Navigator id="ROOM_STACK" screenOptions={{ headerShown: false }}>
    <RoomStackNavigator.Screen name="VOICE_CHAT" component={VoiceChatEntry} />
    {popUpRoutes.map((route) => (
      <RoomStackNavigator.Screen key={route.name} {...route} />
    ))}
  </RoomStackNavigator.Navigator>
);
