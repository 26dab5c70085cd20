import { requireOptionalNativeModule, type NativeModuleType } from "expo";
import type { VoipEvent } from "./voipPushes.types";

export type { VoipEvent };

type CallPushesModule = NativeModuleType<{ call: (event: VoipEvent) => void }> & {
  nameCaller: (name: string) => Promise<void>;
  endCall: (call: string) => Promise<void>;
};

// iOS only: its push service for calls. The native half shows the call, because iOS does not wait for the scripts.
const native = requireOptionalNativeModule<CallPushesModule>("CallPushes");

let subscription: { remove: () => void } | undefined;
let answered: string | undefined;
/** The phone's call for each room, by the room's `callKeepUuid`. One ringing call can stand for several rooms. */
const calls = new Map<string, string>();
let tell: ((event: VoipEvent) => void) | undefined;

const hear = (event: VoipEvent) => {
  if (event.name === "answered") answered = event.call;
  if (event.name === "ended") answered = undefined;
  tell?.(event);
};

/** The native half keeps events until there is a listener, and then sends them in order. */
export const onVoipEvent = (listener: (event: VoipEvent) => void): void => {
  tell = listener;
  subscription = native?.addListener("call", hear);
};

/** The call on the phone's own call screen. */
export const phoneCall = {
  /** Whether the user has answered on that screen, until the call ends. */
  isAnswered: () => answered !== undefined,
  standFor: (callKeepUuid: string, call: string) => void calls.set(callKeepUuid, call),
  nameCaller: async (name: string) => {
    await native?.nameCaller(name);
  },
  /** Ends the call of this room, unless it stands for another room too. */
  endFor: async (callKeepUuid: string) => {
    const call = calls.get(callKeepUuid);
    calls.delete(callKeepUuid);
    if (call && [...calls.values()].includes(call)) return;
    await native?.endCall(call ?? "");
    // Only now, because the user may have answered while the call was being ended.
    if (answered === call) answered = undefined;
  },
};

/** Call this before the scripts are replaced by an update: they must get no more events. */
export const unsubscribeNativeVoipModules = (): void => subscription?.remove();

/** Call this when that update failed, and the old scripts go on. */
export const resubscribeNativeVoipModules = (): void => {
  if (subscription) subscription = native?.addListener("call", hear);
};
