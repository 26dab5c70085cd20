/** The functions of the phone that the machines need. They are set once, before the first machine starts. */
import { atom, type Atom } from "jotai/vanilla";
import type { CallKeepController, CallKeepMessages } from "../callKeep/callKeepTypes";
import type { CreateRoomSocket } from "../userRoom/userRoomTypes";
import type { MachineLog, StateLog } from "./machineLog";
import type { NotificationHandler } from "./notificationHandler";
import type { WebRTCController } from "./webRTCController";

export const webRTCControllerAtom = atom<WebRTCController | null>(null);
export const loggingAtom = atom<{ log: MachineLog; stateLog: StateLog } | null>(null);
export const externalNotificationHandlerAtom = atom<NotificationHandler | null>(null);
export const roomSocketFactoryAtom = atom<{ createRoomSocket: CreateRoomSocket } | null>(null);
export const callKeepMessagesAtom = atom<CallKeepMessages | null>(null);
export const callKeepControllerAtom = atom<CallKeepController | null>(null);

const dependencies: Atom<unknown>[] = [
  webRTCControllerAtom,
  loggingAtom,
  externalNotificationHandlerAtom,
  roomSocketFactoryAtom,
  callKeepMessagesAtom,
  callKeepControllerAtom,
];

/** Whether all of them are set, so that the machines can run. */
export const hasPhoneAtom = atom((get) => dependencies.every((dependency) => get(dependency) !== null));
