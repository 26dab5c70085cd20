/** The app's one user-room machine. It starts with the atom's first reader. */
import type { Atom, Getter } from "jotai/vanilla";
import { atomWithMachine } from "@/atoms/atomWithMachine";
import { userRoomMachine } from "../userRoom/userRoomMachine";
import type { UserRoomInput } from "../userRoom/userRoomTypes";
import {
  callKeepControllerAtom,
  callKeepMessagesAtom,
  externalNotificationHandlerAtom,
  loggingAtom,
  roomSocketFactoryAtom,
  webRTCControllerAtom,
} from "./dependencyAtoms";

/**
 * Null, the starting value of these atoms, is what counts as not set.
 */
const required = <Value>(get: Getter, dependency: Atom<Value | null>, message: string): Value => {
  const value = get(dependency);
  if (value === null) throw new Error(message);
  return value;
};

/**
 * The order of the reads decides which dependency the error names when several are not set. The
 * manager's test sets them one by one in this order, so a different order here breaks it.
 */
const readDependencies = (get: Getter): UserRoomInput => {
  const webRTCController = required(
    get,
    webRTCControllerAtom,
    "webRTCControllerAtom as not been initialized",
  );
  const { log, stateLog } = required(get, loggingAtom, "logAtom has not been initialized");
  return {
    webRTCController,
    log,
    stateLog,
    notificationHandler: required(
      get,
      externalNotificationHandlerAtom,
      "externalNotificationHandlerAtom has not been initialized",
    ),
    getRoomSocket: required(get, roomSocketFactoryAtom, "roomSocketFactory has not been initialized")
      .createRoomSocket,
    callKeepMessages: required(get, callKeepMessagesAtom, "callKeepMessages has not been initialized"),
    callKeepController: required(get, callKeepControllerAtom, "callKeepController has not been initialized"),
  };
};

/**
 * Reading this atom throws until the dependencies are set; a read after that starts the machine.
 * `hasPhoneAtom` looks at the same atoms, so a caller can ask first without an error.
 */
export const userRoomActorAtom = atomWithMachine(userRoomMachine, (get) => ({
  id: "userRoom",
  input: readDependencies(get),
}));
