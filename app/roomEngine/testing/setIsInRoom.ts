import { store } from "@/atoms/atomStore";
import * as atoms from "../dependencies/dependencyAtoms";
import { userRoomActorAtom } from "../dependencies/userRoomActorAtom";
import { sendUserRoomEvent } from "../facade/userRoomEvents";
import { createFakeDependencies } from "./fakeDependencies";

/** Starts the engine with a fake phone, for the rest of the test file. */
export const giveFakePhone = () => {
  const phone = createFakeDependencies();
  const { input } = phone;
  const { webRTCController, notificationHandler, log, stateLog, getRoomSocket } = input;
  store.set(atoms.webRTCControllerAtom, webRTCController);
  store.set(atoms.externalNotificationHandlerAtom, notificationHandler);
  store.set(atoms.loggingAtom, { log, stateLog });
  store.set(atoms.roomSocketFactoryAtom, { createRoomSocket: getRoomSocket });
  store.set(atoms.callKeepMessagesAtom, input.callKeepMessages);
  store.set(atoms.callKeepControllerAtom, input.callKeepController);
  // The machine only runs while its atom has a listener.
  store.sub(userRoomActorAtom, () => {});
  return phone;
};

/** For tests: lets the user enter a room or leave it. */
export const setIsInRoom = (isInRoom: boolean) => {
  if (!store.get(atoms.hasPhoneAtom)) giveFakePhone();
  sendUserRoomEvent(isInRoom ? { type: "onEnteringRoom" } : { type: "onLeaveRoom", reason: "USER_ENDED" });
};
