/** Gives the engine the phone that it runs on, and starts it for the life of the app. */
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
  // The machine runs for as long as somebody listens.
  store.sub(userRoomActorAtom, () => {});
};
