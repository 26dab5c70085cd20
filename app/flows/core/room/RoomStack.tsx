import { popUpRoutes } from "@/navigation/popUps/popUpRoutes";
import { RoomStackNavigator } from "./roomStackNavigator";
import { VoiceChatEntry } from "./screens/VoiceChatEntry";

export const RoomStack = () => (
  <RoomStackNavigator.Navigator id="ROOM_STACK" screenOptions={{ headerShown: false }}>
    <RoomStackNavigator.Screen name="VOICE_CHAT" component={VoiceChatEntry} />
    {popUpRoutes.map((route) => (
      <RoomStackNavigator.Screen key={route.name} {...route} />
    ))}
  </RoomStackNavigator.Navigator>
);
