import { createStackNavigator } from "@react-navigation/stack";
import type { PopUpParams, RoomStackParams } from "./routes";

/** Everything that the user sees while in a room. */
export const RoomStackNavigator = createStackNavigator<RoomStackParams & PopUpParams, "ROOM_STACK">();
