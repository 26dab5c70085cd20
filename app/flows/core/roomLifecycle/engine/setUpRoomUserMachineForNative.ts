/** Connects the room engine with the functions of the phone, and starts it for as long as the app runs. */
import { store } from "@/atoms/atomStore";
import { nativeWebRTController } from "@/roomEngine/audio/nativeWebRTController";
import { callKeepMessages } from "@/roomEngine/callKeep/callKeepMessages";
import {
  callKeepControllerAtom,
  callKeepMessagesAtom,
  externalNotificationHandlerAtom,
  loggingAtom,
  roomSocketFactoryAtom,
  webRTCControllerAtom,
} from "@/roomEngine/dependencies/dependencyAtoms";
import { userRoomActorAtom } from "@/roomEngine/dependencies/userRoomActorAtom";
import { log, stateLog } from "@/roomEngine/facade/machineLogger";
import { callKeepController } from "./callKeepController";
import { createRoomSocket } from "./createRoomSocket";
import { notificationHandler } from "./notificationHandler";

export const setUpRoomUserMachineForNative = () => {
  store.set(webRTCControllerAtom, nativeWebRTController);
  store.set(externalNotificationHandlerAtom, notificationHandler);
  store.set(loggingAtom, { log, stateLog });
  store.set(roomSocketFactoryAtom, { createRoomSocket });
  store.set(callKeepMessagesAtom, callKeepMessages);
  store.set(callKeepControllerAtom, callKeepController);
  // The machine only runs while its atom has a listener.
  store.sub(userRoomActorAtom, () => {});
};
