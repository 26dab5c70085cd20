/** Gives the engine the phone that it runs on, and starts it for the life of the app. */
import { fromFeatures } from "@/ducks/fromFeatures";
import { store } from "@/store/atomStore";
import { nativeWebRTController } from "./audio/nativeWebRTController";
import { callKeepController } from "./callKeep/callKeepController";
import { callKeepMessages } from "./callKeep/callKeepMessages";
import {
  callKeepControllerAtom,
  callKeepMessagesAtom,
  externalNotificationHandlerAtom,
  loggingAtom,
  roomSocketFactoryAtom,
  webRTCControllerAtom,
} from "./dependencies/dependencyAtoms";
import { userRoomActorAtom } from "./dependencies/userRoomActorAtom";
import { getPeerConnectionManager } from "./facade/getPeerConnectionManager";
import { log, stateLog } from "./notificationHandler/machineLogger";
import { notificationHandler } from "./notificationHandler/notificationHandler";
import { roomSocketAtom } from "./readModel/room";
import { createRoomSocket } from "./socket/createRoomSocket";

/**
 * All dependency atoms are filled before the subscription, because subscribing evaluates the actor
 * atom at once, and whatever it reads from them must already be there.
 */
export const setUpRoomUserMachineForNative = () => {
  store.set(webRTCControllerAtom, nativeWebRTController);
  store.set(externalNotificationHandlerAtom, notificationHandler);
  store.set(loggingAtom, { log, stateLog });
  store.set(roomSocketFactoryAtom, { createRoomSocket });
  store.set(callKeepMessagesAtom, callKeepMessages);
  store.set(callKeepControllerAtom, callKeepController);
  // The machine runs for as long as somebody listens.
  store.sub(userRoomActorAtom, () => {});

  // The method is stored detached from its manager, so it must work without `this` being the
  // manager.
  fromFeatures.getUserRoomState = getPeerConnectionManager().getUserRoomState;
  // Looks the socket up on every call, so a replaced socket is picked up without setting this
  // again. While there is no socket the message is dropped, not queued.
  fromFeatures.sendToRoom = (message) => store.get(roomSocketAtom)?.sendMsg(message);
};
