/*
 * Creates the stack that holds a room's own routes and the shared pop-ups.
 */
import { createStackNavigator } from "@react-navigation/stack";
import type { PopUpParams, RoomStackParams } from "./routes";

export const RoomStackNavigator = createStackNavigator<RoomStackParams & PopUpParams, "ROOM_STACK">();
