import { requireOptionalNativeModule, type NativeModuleType } from "expo";
import type { VoipEvent } from "./voipPushes.types";

export type { VoipEvent };

type CallPushesModule = NativeModuleType<{ call: (event: VoipEvent) => void }> & {
  nameCaller: (name: string) => Promise<void>;
  endCall: (call: string) => Promise<void>;
};

// Only iOS has a push service for calls. It wants each push shown as a call before any script has run.
const native = requireOptionalNativeModule<CallPushesModule>("CallPushes");

let subscription: { remove: () => void } | undefined;
let answered: string | undefined;
/** The phone's calls, by the `callKeepUuid` of the rooms that they stand for: several while one of them rings. */
const calls = new Map<string, string>();
let tell: ((event: VoipEvent) => void) | undefined;

const hear = (event: VoipEvent) => {
  if (event.name === "answered") answered = event.call;
  if (event.name === "ended") answered = undefined;
  tell?.(event);
};

/** Tells all there is to hear, also what came before the listener, in its order. */
export const onVoipEvent = (listener: (event: VoipEvent) => void): void => {
  tell = listener;
  subscription = native?.addListener("call", hear);
};

/** The call on the phone's own screen, where there is one. */
export const phoneCall = {
  /** From the user's answer on that screen to the call's end. */
  isAnswered: () => answered !== undefined,
  standFor: (callKeepUuid: string, call: string) => void calls.set(callKeepUuid, call),
  nameCaller: async (name: string) => {
    await native?.nameCaller(name);
  },
  /** A call ends with the last of its rooms, and never with another's: scripts that have slept end old rooms late. */
  endFor: async (callKeepUuid: string) => {
    const call = calls.get(callKeepUuid);
    calls.delete(callKeepUuid);
    if (call && [...calls.values()].includes(call)) return;
    await native?.endCall(call ?? "");
    // Not before: an answer may have been on its way.
    if (answered === call) answered = undefined;
  },
};

/** Before the scripts are replaced: the phone's call modules tell them nothing more. */
export const unsubscribeNativeVoipModules = (): void => subscription?.remove();

/** Where they could not be replaced. */
export const resubscribeNativeVoipModules = (): void => {
  if (subscription) subscription = native?.addListener("call", hear);
};
